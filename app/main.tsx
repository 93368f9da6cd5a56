import './common/ui/tokens.css'
import { createRoot } from 'react-dom/client'

createRoot(document.getElementById('root')!).render(<h1>澄悦星港</h1>)
