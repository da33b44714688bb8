import { Bool, exact, Integer, starting, Text, Yes } from '../runtime/record.ts'

/** How the camera reads a barcode. */
export const SettingsRec = exact({
  Camera: starting(Text, 'back'),
  Flash: starting(Text, 'auto'),
  DrawSight: Yes,
})

/** One of the directions in which a camera looks, or in which a code may lie. */
export const CameraDirectionRec = exact({ Id: Integer, Label: Text, Order: Integer, Is_Active: Bool })
export { CameraDirectionRec as ScanOrientationRec }
