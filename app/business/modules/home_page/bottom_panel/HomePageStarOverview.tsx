import type { StarOverviewBean } from '#business/bean/star_info/StarOverviewBean.ts'
import { HomePageModel } from '#business/model/home_page/HomePageModel.ts'
import { StarOverviewModel } from '#business/model/star_info/StarOverviewModel.ts'
import { HomePageRouteHelper } from '#business/route/HomePageRouteHelper.ts'
import { PlaceHolderSquare } from '#common/ui/holder/PlaceHolderSquare.tsx'
import { ImageExt } from '#common/ui/image/ImageExt.tsx'
import { ListViewWithMargin } from '#common/ui/list/ListViewWithMargin.tsx'
import { UIFontConfig } from '#common/ui/text/UIFontConfig.ts'
import { useNotifier, useProvided } from '#platform'
import { ListUtil } from '#system/utils/ListUtil.ts'
import { Block } from './Block.tsx'
import styles from './HomePageStarOverview.module.css'

export function HomePageStarOverview() {
  const { idols, starCount } = useNotifier(useProvided(StarOverviewModel))
  const hasAnswered = useNotifier(useProvided(HomePageModel), (home) => home.hasAnswered)
  // Until it is known whether a banner comes above, nobody should read here.
  const stars = hasAnswered ? idols : null
  return (
    <Block title="明星合辑" height={116}>
      <ListViewWithMargin
        itemCount={starCount}
        itemBuilder={(index) => <StarCard star={ListUtil.elementAt(stars, index)} />}
        marginLeft={12}
        marginRight={12}
        separator={10}
      />
    </Block>
  )
}

function StarCard({ star }: { star: StarOverviewBean | null }) {
  return (
    <button
      type="button"
      className={styles.card}
      disabled={star === null}
      onClick={() => star && HomePageRouteHelper.toStarInfoPage(star.id, star.name)}
    >
      <ImageExt url={star?.coverImg ?? null} width={90} height={90} radius={4} loadingDefaultSize={80} />
      {star?.name ? (
        <span style={UIFontConfig.homePageStarOverview}>{star.name}</span>
      ) : (
        <PlaceHolderSquare width={60} height={16} />
      )}
    </button>
  )
}
