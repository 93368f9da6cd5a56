import './common/ui/tokens.css'
import './column.css'
import { createRoot } from 'react-dom/client'
import { hasHost, NoHost } from '#platform'

createRoot(document.getElementById('root')!).render(hasHost() ? <h1>澄悦星港</h1> : <NoHost />)
