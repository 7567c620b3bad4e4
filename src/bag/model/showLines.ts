import { CallBack3 } from '#core/CallBack3';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { late, ncm, uim } from '#core/late';
import { Setting } from '#core/registries/Setting';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { clock } from '#platform/clock';
import { gainWord } from './BagContents';

const PRIZE_ALERT = 60;
const [INGOTS, BOUND_INGOTS] = [20, 41];
/** The player's setting: show what recycling brings. */
export const SHOW_REWARDS = Setting.showRecycled;
const BEFORE_DIALOG = 200;
const AFTER_DRAW = 3000;
/** Things were recycled by themselves: their gains have a dialog even when no line tells of them. */
const RECYCLED = 675;

type Lines = readonly string[];
type Gains = Dict<number>;

const float = (lines: Lines): void => {
    if (lines.length) ncm.show([...lines]);
};
const floatLater = (lines: Lines): void => void clock.after(AFTER_DRAW, () => float(lines));
/** In a dialog, unless the player wants none. */
const dialogLater = (lines: Lines, gains: Gains): void => {
    if (gd.player.getSetState(SHOW_REWARDS) === false) float(lines);
    else clock.after(BEFORE_DIALOG, () => showRecoverDialogue(gains));
};

/** Why the bag changed -> how the player learns of it; for any other reason the lines float up at once. */
const BY_ACTION: Dict<(lines: Lines, gains: Gains) => void> = {
    134: lines => {
        const word = gainWord();
        const gained = lines.flatMap(line => (line.startsWith(word) ? line.slice(word.length) : []));
        late.AlertDialog.showAlertById(PRIZE_ALERT, new CallBack3(() => {}), [gained.join('')]);
    },
    140: dialogLater,
    331: floatLater,
    422: dialogLater,
    423: dialogLater,
    484: (_lines, gains) => {
        if ((gains[INGOTS] || gains[BOUND_INGOTS]) && !uim.getUI(UIType.CurrencyGainPop))
            uim.offer(UIType.CurrencyGainPop, new UIData(gains));
    },
    572: floatLater,
    [RECYCLED]: (lines, gains) => (Object.keys(gains).length ? dialogLater(lines, gains) : float(lines)),
};

/** Tells the player what was gained and spent. `gains`: thing -> how many more of it. */
export function showLines(action: number, lines: Lines, gains: Gains): void {
    if (lines.length || action === RECYCLED) (BY_ACTION[action] ?? float)(lines, gains);
}

/** What recycling has brought. */
function showRecoverDialogue(gains: Gains): void {
    if (uim.getUI(UIType.RecoveryRewardDialog) || uim.getUI(UIType.RecoveryGainDialog)) return;
    const dialog = uim.getUI(UIType.RecyclePop) ? UIType.RecoveryRewardDialog : UIType.RecoveryGainDialog;
    uim.show(dialog, new UIData(gains));
}
