import { gd } from '#core/gd';
import { late } from '#core/late';
import { Setting } from '#core/registries/Setting';
import { isMiniGame } from '#core/settings';

/** The setting of how far the player sees: 100 the usual view, 50 a wider one, 0 the widest. */
export const VIEW_SCALE = Setting.viewScale;
const USUAL = 100;

let shown: number | undefined;

/** Lets the map follow the setting. */
export function followViewScale(): void {
    const { value = USUAL } = gd.player.settingDic[VIEW_SCALE] ?? {};
    shown ??= isMiniGame() ? Number.NaN : USUAL; // the usual view of mini-game hosts isn't the one that a map begins with
    if (value === shown) return;
    shown = value;
    late.GameSceneManager.Instance.setRootScale(1 / (1.5 - value / 200));
}
