import { createApp } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import '../kit.css'
import DemoPage from './DemoPage.vue'

const router = createRouter({
  history: createMemoryHistory(),
  routes: [{ path: '/:any*', component: DemoPage }],
})
createApp(DemoPage).use(router).mount('#app')
