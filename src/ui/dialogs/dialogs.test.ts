/*
 * Tests two dialogs on one shared screen: a notice that closes by itself or by its button, and the
 * copying of an invitation code before and after it has arrived.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIData } from '#core/UIData';
import { wire } from '#net/messages/wire';
import { useHost } from '#platform/host';
import { openViews } from '../../../tests/harness/views';
import { GameMemoryDialog } from './GameMemoryDialog';
import { InviteCodeAlert } from './InviteCodeAlert';

const [NOTICE, INVITATION] = [902, 310];
const screen = await openViews({ GameMemoryDialog, InviteCodeAlert });

it.each([
    { how: 'by itself after five seconds', confirmAfter: null, times: ['5秒', '4秒', '3秒', '2秒', '1秒'] },
    { how: 'by its button', confirmAfter: 2, times: ['5秒', '4秒'] },
])('closes the first notice $how, and lets the game go on once', ({ confirmAfter, times }) => {
    let runs = 0;
    const notice = uim.show(NOTICE, new UIData(() => runs++)) as GameMemoryDialog;
    const seen: string[] = [];
    // The limit of nine rounds ends the loop even if the notice never closes.
    for (let second = 0; uim.getUI(NOTICE) && second < 9; second++) {
        // The tap takes the place of the third round, so only "5秒" and "4秒" have been seen by
        // then.
        if (second === confirmAfter) screen.tapOn(notice.btn_sure);
        else {
            seen.push(notice.txt_time.text);
            screen.frame(1000);
        }
    }
    // Nine more seconds show that no timer left behind runs the callback a second time.
    screen.frame(9000);
    expect([seen, runs]).toEqual([times, 1]);
});

it('copies the invitation code once there is one', async () => {
    const [sent, copied]: [number[], string[]] = [[], []];
    wire.send = id => void sent.push(id);
    // `push` returns the new length, so this fake copy reports success.
    useHost({ copy: async text => copied.push(text) > 0 });
    const dialog = uim.show(INVITATION) as InviteCodeAlert;
    const copy = async (): Promise<void> => {
        screen.frame(500);
        screen.tapOn(dialog.btn_copy);
        // Copying is asynchronous; waiting one turn of the event loop lets its promises settle
        // before the checks.
        await new Promise(resolve => setImmediate(resolve));
    };
    await copy();
    // Without a code the request has gone out, but nothing is copied and the dialog stays open.
    expect([sent, copied, uim.getUI(INVITATION)]).toEqual([[1024], [], dialog]);
    gd.fuli.sendNotif(Notif.inviteCodeArrived, 'SG8A');
    await copy();
    expect([copied, uim.getUI(INVITATION)]).toEqual([['SG8A'], undefined]);
});
