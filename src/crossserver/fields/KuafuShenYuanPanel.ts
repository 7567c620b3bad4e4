/*
 * Describes the abyss on the common realm page: its things and its teleport come from global
 * settings, its text from the language table, and only title and figure are fixed here.
 */
import { globalNumber, globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { type RealmInfo, RealmPage } from './RealmPage';

const [THINGS, WAY] = [43469, 43470];
const ABOUT = 2886;

/** The abyss, as several servers enter it. */
export class KuafuShenYuanPanel extends RealmPage {
    protected get realm(): RealmInfo {
        const figure = 'fig_demonGeneral';
        return { title: '深渊', tips: Lang.getId(ABOUT), things: globalText(THINGS), way: globalNumber(WAY), figure };
    }
}
