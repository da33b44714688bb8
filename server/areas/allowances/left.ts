import { permit } from '../../frame/permissions.ts'
import { hasLeft } from '../../people/last-day.ts'

permit(
  ['AuxilioAlimentacao', 'AjudaCusto'],
  ({ link }) => !link || !hasLeft(link),
  'O seu vínculo terminou, e com ele este auxílio.',
)
