/** Whether this is a phone: held in one hand and touched, unlike a tablet or a desk's screen. */
export const isPhone = () =>
  matchMedia('(pointer: coarse)').matches && Math.min(screen.width, screen.height) < 600
