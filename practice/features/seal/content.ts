import { MapClass } from '#core/registries/MapClass';
import { content } from '../../../content/feature';

/** The client knows the map by this number, and asks on maps of this class for how long it holds the player. */
export const PRISON = 201;
const SEALED_MAPS = MapClass.prison;
/** Talismans for which one is let go. */
export const RANSOM = 50;

/** Where those have to wait who slay the innocent. */
export default content(() => ({
    tables: {
        lang: { 2891: '滥杀无辜者在此思过。<br>封印剩余时间：{0}' },
        tipsBox: { 232: { text: `缴纳${RANSOM}灵符可提前离开，是否缴纳？`, buttons: '缴纳#继续思过' } },
    },
    maps: {
        [PRISON]: { on: 'camp', name: '思过崖', more: { cls: SEALED_MAPS, safe: 1, canBuyRelive: 0, mapquit: 0 } },
    },
}));
