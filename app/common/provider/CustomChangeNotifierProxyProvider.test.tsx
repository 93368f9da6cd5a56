import { StrictMode } from 'react'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ChangeNotifier, Provide, provideValue, useNotifier, useProvided } from '#platform'
import { CustomChangeNotifierProxyProvider as Follow } from './CustomChangeNotifierProxyProvider.tsx'

class Contacts extends ChangeNotifier {
  text = 'a'
  become(text: string) {
    this.text = text
    this.notifyListeners()
  }
}
class Messages extends Contacts {}
class Input extends Contacts {}

function Last() {
  return <p>{useNotifier(useProvided(Input)).text}</p>
}

test('changes pass through a chain of models until its view is gone', async () => {
  const contacts = new Contacts()
  const messages = new Messages()
  const update = vi.fn((from: Contacts, to: Contacts) => to.become(`${from.text}!`))
  const view = await render(
    <StrictMode>
      <Provide models={[provideValue(Contacts, contacts)]}>
        <Follow source={Contacts} target={Messages} create={() => messages} update={update}>
          <Follow source={Messages} target={Input} create={() => new Input()} update={update}>
            <Last />
          </Follow>
        </Follow>
      </Provide>
    </StrictMode>,
  )
  await expect.element(page.getByText('a!!')).toBeVisible()
  contacts.become('b')
  await expect.element(page.getByText('b!!')).toBeVisible()

  await view.unmount()
  contacts.become('c')
  expect(messages.text).toBe('b!')
  expect(messages.isDisposed).toBe(false)
})
