import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { title_type } from '../model/titleTypes';
import { CosPlaySuit } from './CosPlaySuit';
import { Cosplay_zb } from './Cosplay_zb';
import type { CosplayPop } from './CosplayPop';

const DAY = 86_400;

/** The player owns these looks and wears the first clothes, title and weapon of them. */
const on =
    (type: number, looks = Object.keys(cm.title).map(Number)): SceneState =>
    () => {
        Object.assign(gd.player, { career: 1, sex: 1, level: 10 });
        const timeout = Math.floor(DateUtil.serverNow() / 1000) + 2 * DAY;
        const owned = looks.map((titleId, at) => ({ titleId, level: 1, timeout: at % 2 ? timeout : 0 }));
        receive(33005, owned);
        const worn = [title_type.cloth, title_type.title, title_type.weapon].flatMap(
            one => owned.find(({ titleId }) => cm.title[titleId]?.type === one) ?? [],
        );
        receive(33016, worn);
        const titleId = type === title_type.zuoqi ? (looks[0] ?? 0) : 0;
        receive(224002, { cfgId: 0, titleId, exp: 0, suitLevel: 0 });
        uim.show(UIType.CosplayPop, new UIData(looks[0] ?? 1, type));
    };

const [SUITS, FIRST_SUIT] = [999, 1601];
/** The category of suits; a look that is owned has one of these levels. */
const suits =
    (levels: readonly number[], cards = 3): SceneState =>
    () => {
        becomeSmith(Object.fromEntries(levels.map((_, at) => [30_000 + FIRST_SUIT + at, cards])));
        receive(
            33005,
            levels.flatMap((level, at) => (level ? [{ titleId: FIRST_SUIT + at, level, timeout: 0 }] : [])),
        );
        uim.show(UIType.CosplayPop, new UIData(FIRST_SUIT, SUITS));
    };

export default windowScene('CosplayPop', {
    clothes: on(title_type.cloth),
    titles: on(title_type.title),
    weapons: on(title_type.weapon),
    empty: on(title_type.cloth, []),
    mounts: on(title_type.zuoqi, [1501, 1502, 1504]),
    auras: on(title_type.douqi, [1701, 1702]),
    suits: suits([2, 5, 0, 1]),
    'no looks of suits': suits([0, 0], 0),
    'what suits bring': async place => {
        await suits([2, 5, 0])(place);
        const { page } = uim.getUI(UIType.CosplayPop) as CosplayPop;
        const { suitPage } = page as Cosplay_zb;
        if (suitPage instanceof CosPlaySuit) suitPage.showBonuses();
    },
    'all attributes': async place => {
        await on(title_type.cloth)(place);
        const { page } = uim.getUI(UIType.CosplayPop) as CosplayPop;
        if (page instanceof Cosplay_zb) page.showAllAttributes(true);
    },
});
