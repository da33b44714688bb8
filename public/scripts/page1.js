// Somebody has shared the link to a notice: it leads to that notice, and nowhere else.
const query = new URLSearchParams(location.search)
const id = query.get('id')
const isNotice = id && query.get('page') === 'EditalDetalhe'
location.replace(isNotice ? `/mirtal/EditalDetalhe?IdEditalInput=${encodeURIComponent(id)}` : '/')
