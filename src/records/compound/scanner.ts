import { Bool, exact, Integer, starting, Text, type Value } from '../../runtime/record.ts'

/** How the camera scans a barcode. */
export const SettingsRec = exact({
  Camera: starting(Text, 'back'),
  Flash: starting(Text, 'auto'),
  DrawSight: starting(Bool, true),
})
export type SettingsRec = Value<typeof SettingsRec>

export const CameraDirectionRec = exact({ Id: Integer, Label: Text, Order: Integer, Is_Active: Bool })
export type CameraDirectionRec = Value<typeof CameraDirectionRec>
export { CameraDirectionRec as ScanOrientationRec }
