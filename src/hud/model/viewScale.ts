import { gd } from '#core/gd';
import { late } from '#core/late';
import { Setting } from '#core/registries/Setting';

/** The setting of how far the player sees: 100 the usual view, 50 a wider one, 0 the widest. */
export const VIEW_SCALE = Setting.viewScale;
const USUAL = 100;

let shown = USUAL;

/** Lets the map follow the setting. */
export function followViewScale(): void {
    const { value = USUAL } = gd.player.settingDic[VIEW_SCALE] ?? {};
    if (value === shown) return;
    shown = value;
    late.GameSceneManager.Instance.setRootScale(1 / (1.5 - value / 200));
}
