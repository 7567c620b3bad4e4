import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { emIns, uim } from '#core/late';
import { input } from '#platform/input';
import { AlertDlgManager } from '../alerts/AlertDlgManager';
import { PopCommon } from '../PopCommon';
import { TipsManager } from '../tips/TipsManager';
import { PcKeyCode } from './PcKeyCode';

/** The keys that open and close windows. Those of skills and items belong to their bars. Answers what ends it. */
export const listenToKeys = (): (() => void) =>
    input.on('keyDown', key => {
        if (key === PcKeyCode.ESCAPE) {
            TipsManager.Instance.closeTip(); // what it tells of may be gone
            if (!AlertDlgManager.ins.top?.dismiss()) uim.hideUIByESC();
            return;
        }
        if (!emIns.firstPlayer || input.ctrl || input.alt) return;
        if (closesAgain(key)) return;
        if (gd.player.checkCustomShortCutKey(key) || opens(key)) TipsManager.Instance.closeTip(); // it would lie over the window
    });

function opens(key: number): boolean {
    const uiType = CommonUtils.getUIByKey(key);
    if (!uiType || !Logic.checkOpenLevel(uiType, 0, 0, true)) return false;
    uim.showOrHide(uiType);
    return true;
}

/** The key that opened a window closes it, too, while it still shows that tab. */
function closesAgain(key: number): boolean {
    const { player } = gd;
    const link = player.customShortCutkeyUItypes.find(one => player.getCustomShortCutkeyByUIType(one) === key);
    const [uiType = 0, tab = 0] = link?.split('#').map(Number) ?? [];
    const window = uim.getUI(uiType);
    if (!window || (window instanceof PopCommon && window.currSelectRadioIndex !== tab)) return false;
    uim.hide(uiType);
    return true;
}
