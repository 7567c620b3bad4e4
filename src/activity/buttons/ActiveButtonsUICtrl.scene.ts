/*
 * Offers three views of the activity bar: with the table as it is, crowded with added buttons, and
 * crowded but folded. Goals and level are set before the bar is shown.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { windowScene } from '#main/gallery';
import { tellGoals } from '../testGoals';
import { ActiveButtonsUICtrl } from './ActiveButtonsUICtrl';

const [LOGINS, LEVELS] = [3001, 1101];

function open(): ActiveButtonsUICtrl | null {
    tellGoals({ [LOGINS]: [3, 2], [LEVELS]: [9, 2] });
    gd.player.level = 9;
    const bar = uim.show(UIType.ActiveButtonsUICtrl);
    return bar instanceof ActiveButtonsUICtrl ? bar : null;
}

/** Many buttons, of which some can be folded away; one counts down. */
function crowd(): void {
    // Ids 900 to 913: the first ten go to group 0, more than its row of eight holds, the last four
    // to group 1. At 0, 3, 6, 9 and 12 minimize is 0, so folding leaves those five.
    for (let at = 0; at < 14; at++) {
        const id = 900 + at;
        const more = {
            icon: (at % 12) + 1,
            text: `活动${at + 1}`,
            minimize: at % 3 ? 1 : 0,
            timer: at === 4 ? '1' : '',
        };
        cm.activebuttons[id] = row('activebuttons', { id, group: at < 10 ? 0 : 1, index: at, data: '536#3', ...more });
    }
}

export default windowScene('ActiveButtonsUICtrl', {
    usual: () => void open(),
    many: place => {
        // Copied before crowd writes its rows into the table itself, so that the copy lacks them.
        const before = { ...cm.activebuttons };
        place.onDispose(() => {
            cm.activebuttons = before;
        });
        crowd();
        open();
    },
    folded: place => {
        const before = { ...cm.activebuttons };
        place.onDispose(() => {
            cm.activebuttons = before;
        });
        crowd();
        open()?.changeShowOrHide(false);
    },
});
