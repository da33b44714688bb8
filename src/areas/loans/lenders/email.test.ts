import { expect, test } from 'vitest'
import { emailMask } from './email.ts'

test.each([
  ['marina.campos@exemplo.gov.br', 'ma****.c*****@e******.g**.b*'],
  ['maria@servico.com', 'ma***@s******.c**'],
  ['a..bc@d.e', 'a..b*@d.e'],
  ['ab', 'ab'],
  ['', ''],
])('%s shows as %s', (email, masked) => expect(emailMask(email)).toBe(masked))
