/*
 * Opens the bidding dialog from the gallery scene, types a raise that reaches the price for buying
 * at once, and answers the question that follows. Refusing must send nothing and agreeing just the
 * purchase, with the checkbox tapped both times.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { watchScene } from '../../../tests/harness/scene';
import type { PaimaiJingPaiAlert } from './PaimaiJingPaiAlert';

const BUYS_AT_ONCE = 176;
const scene = await watchScene('PaimaiPop');

it('buys nothing when the player refuses, whatever he ticks beside it', async () => {
    Object.assign(cm.tipsBox[BUYS_AT_ONCE] ?? {}, { showselect: 1 });
    await scene.show('bid by steps');
    const dialog = uim.getUI(UIType.PaimaiJingPaiAlert) as PaimaiJingPaiAlert;
    const answer = (button: 'btn_cancel' | 'btn_agree'): unknown[][] => {
        dialog.text_raise.text = '300';
        scene.tap(dialog.btn_ok);
        const question = AlertDlgManager.ins.all[0] ?? expect.fail('Nobody is asked');
        scene.tap(question.checkbox);
        return scene.tap(question[button])[0];
    };
    // Refusing goes first because it leaves the dialog open for the second round; agreeing closes
    // it.
    expect(answer('btn_cancel')).toEqual([]);
    expect(answer('btn_agree')).toMatchObject([[103013, {}, 1]]);
});
