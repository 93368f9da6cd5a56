/*
 * Builds the page on which a fan writes a community post. The opener makes one send model and one
 * thumbnail holder, gives both to the page's life, and passes the model down to the parts. Text,
 * topics and the send button meet in that model: parts change it through its methods and read it
 * back through useNotifier, not from one another. The hot topics come from a model shared through
 * the service locator.
 */
import { TopicHotModel } from '#business/model/community/TopicHotModel.ts'
import { PostSendReporter } from '#business/report/community/PostSendReporter.ts'
import { askToDiscard } from '#common/ui/dialog/question/askToDiscard.ts'
import { TextField } from '#common/ui/field/TextField.tsx'
import { PageTitleWithAction } from '#common/ui/page/PageTitle.tsx'
import { type EntryHandle, type OpenPage, serviceLocator, useNotifier, useProvided } from '#platform'
import { NumUtil } from '#system/utils/NumUtil.ts'
import { PickedImages } from './PickedImages.tsx'
import { Thumbnails } from './Thumbnails.ts'
import { TopicSendModel } from './TopicSendModel.ts'
import styles from './TopicSendPage.module.css'

/** `topic_id` is chosen from the start, if it is among the hot topics. */
export const open: OpenPage = ({ topic_id }, life, page) => {
  const model = life.own(new TopicSendModel())
  const thumbnails = life.own(new Thumbnails())
  const topicId = NumUtil.integerOf(topic_id)
  // Looked up once, while the page opens. If the hot list is still empty at that moment, no topic
  // is chosen, and a list that arrives later does not make up for it.
  const topic = serviceLocator.get(TopicHotModel).hotTopicList.find(({ id }) => id === topicId)
  if (topic) model.choose(topic)
  model.start(life)
  page.onLeave(() => {
    // The order matters: a model that waits for the server keeps the page open before the draft is
    // looked at. After that an empty draft leaves at once, and any other draft goes through the
    // question, which receives giveUp.
    if (model.waitForServer()) return 'stay'
    return model.isEmpty ? 'leave' : askToDiscard(page, model.giveUp)
  })
  PostSendReporter.reportAll(1)
  return (
    <PageTitleWithAction title="发帖" action={<SendButton model={model} page={page} />}>
      <div className={styles.body}>
        <Words model={model} />
        <ChosenTopics model={model} />
        <PickedImages model={model} thumbnails={thumbnails} />
        <Topics model={model} />
      </div>
    </PageTitleWithAction>
  )
}

/**
 * The field holds no text of its own: typing goes to model.write, and what stands in the field is
 * content.text as the model has it.
 */
function Words({ model }: { model: TopicSendModel }) {
  return (
    <TextField
      value={useNotifier(model, ({ content }) => content.text)}
      onChange={model.write}
      max={500}
      lines={25}
      className={styles.words}
      placeholder="说点什么..."
      autoCapitalize="sentences"
    />
  )
}

function SendButton({ model, page }: { model: TopicSendModel; page: EntryHandle }) {
  // Changes the look alone. The button can be tapped without text too, so what happens to an empty
  // post is up to model.send.
  const hasText = useNotifier(model, ({ content }) => content.text !== '')
  const send = async () => {
    // A send that answers false leaves the page and its draft where they are.
    if (await model.send()) page.close()
  }
  return (
    <button type="button" className={styles.send} onClick={send}>
      <span className={hasText ? styles.ready : ''}>发送</span>
    </button>
  )
}

function ChosenTopics({ model }: { model: TopicSendModel }) {
  // Topics spread into pairs of id and title; the id is what drop needs, the title is only shown.
  const { topics } = useNotifier(model).content
  if (topics.size === 0) return null
  return (
    <div className={styles.chips}>
      {[...topics].map(([id, title]) => (
        <span key={id} className={styles.chip}>
          <b>#{title}#</b>
          <button type="button" aria-label={`去掉${title}`} onClick={() => model.drop(id)} />
        </span>
      ))}
    </div>
  )
}

/** The hot topics, once the fan asks for them. */
function Topics({ model }: { model: TopicSendModel }) {
  // Two sources: the send model tells whether the list is open and which topics are pressed, the
  // hot model gives the rows. Asked for while the hot list is empty, the list shows nothing until
  // there are rows.
  const { showsTopics, content } = useNotifier(model)
  const { hotTopicList } = useNotifier(useProvided(TopicHotModel))
  // showFirst stands outside the component, so React gets the same ref function at each render and
  // calls it when the list appears, then with null when it goes. An inline function would scroll
  // again after every choice.
  return (
    <>
      <button type="button" className={styles.ask} onClick={model.showTopics}>
        #选择话题#
      </button>
      {showsTopics && hotTopicList.length > 0 && (
        <ol ref={showFirst} className={styles.topics}>
          {hotTopicList.map((topic, index) => (
            <li key={topic.id}>
              <button
                type="button"
                aria-pressed={content.topics.has(topic.id ?? 0)}
                onClick={() => model.choose(topic)}
              >
                <b>{index + 1}</b>
                <span>{topic.title}</span>
                <small>热度:{NumUtil.formatNumDisplay(topic.heatNum ?? 0)}</small>
              </button>
            </li>
          ))}
        </ol>
      )}
    </>
  )
}

/** On a small phone the list opens below the screen. */
const showFirst = (list: HTMLElement | null) =>
  list?.firstElementChild?.scrollIntoView({ block: 'nearest', behavior: 'smooth' })
