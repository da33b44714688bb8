import { BadgeCheck, ShieldCheck } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

export default [
  {
    screen: 'CertificadoDigital',
    label: 'Certificado digital',
    group: 'Dados e documentos',
    icon: BadgeCheck,
    kinds: ['servidor'],
    words: 'assinatura eletrônica token a3 nuvem biometria rosto',
  },
  {
    screen: 'Seguranca',
    label: 'Segurança',
    group: 'Aplicativo',
    icon: ShieldCheck,
    words: 'aparelho dispositivos sessões biometria digital senha celular perdido roubado sair autorizar',
  },
] satisfies Entry[]
