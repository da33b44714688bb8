/** The present terms, as heading and text. Published versions never change: the app holds each as a PDF as well. */
type Terms = [heading: string, text: string][]

const use: Terms = [
  [
    '1. O que é o Mirtal',
    'O Mirtal é o aplicativo do governo para quem trabalha, trabalhou ou vai trabalhar no serviço público acompanhar a sua vida funcional. O uso é gratuito e pessoal.',
  ],
  [
    '2. A sua conta',
    'Você entra com a sua conta da plataforma de identidade do governo. Não empreste a sua conta nem deixe o aplicativo aberto em dispositivos de outras pessoas. O que for feito com ela vale como feito por você.',
  ],
  [
    '3. Os seus dados',
    'O aplicativo mostra dados que a gestão de pessoas já tem: cadastro, pagamentos, férias, afastamentos e solicitações. Eles são usados somente para os serviços que você abre e para cumprir a lei. Uma cópia de parte deles fica no seu dispositivo, para você consultar sem internet, e é apagada quando você sai.',
  ],
  [
    '4. O que você envia',
    'As informações e os documentos que você envia precisam ser verdadeiros. Declarações falsas podem ter consequências administrativas e penais.',
  ],
  [
    '5. Disponibilidade',
    'O aplicativo pode ficar fora do ar para manutenção. Prazos legais continuam valendo: não deixe para o último dia.',
  ],
  [
    '6. Os seus direitos',
    'Você pode pedir a correção dos seus dados, saber como eles são usados e retirar o seu aceite a qualquer momento, nesta mesma tela. Sem o aceite, os serviços continuam disponíveis na sua unidade de gestão de pessoas.',
  ],
]
const loans: Terms = [
  [
    '1. Para que serve',
    'Com este aceite, o Mirtal pode mostrar às instituições que você autorizar a sua margem consignável e registrar contratos descontados do seu pagamento.',
  ],
  [
    '2. O que é compartilhado',
    'Somente nome, CPF, matrícula, órgão e margem disponível, e só com a instituição que você escolher, pelo prazo da autorização.',
  ],
  [
    '3. O que você decide',
    'Nenhum contrato é feito sem a sua confirmação. Você pode cancelar uma autorização a qualquer momento; os contratos que já existem continuam valendo até o fim.',
  ],
]

const asHtml = (terms: Terms) =>
  terms.map(([heading, text]) => `<p><strong>${heading}</strong></p><p>${text}</p>`).join('')
export const TextoTermoUsoHTML = asHtml(use)
export const TextoTermoConsignacaoHTML = asHtml(loans)
