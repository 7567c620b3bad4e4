import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import type { PopCommon } from '#ui/PopCommon';
import { playGame } from '../../../tests/harness/game';
import type { UnionAct } from './activities/UnionAct';
import type { UnionCreateDialog } from './list/UnionCreateDialog';
import type { UnionPopMember } from './members/UnionPopMember';

const [GOLD, OFFERING] = [1, 93000001];
const game = await playGame();

function tap(control: Control): void {
    game.play(300);
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    game.screen.tap(x, y);
    game.play(500);
}
const page = <P>(): P => (uim.getUI(UIType.UnionPop) as PopCommon).page as P;

it('founds a guild, raises its level by offerings, and leaves it again', () => {
    const { role, server } = game;
    role.bag.give(GOLD, 2000, false);
    role.bag.give(OFFERING, 12, true);
    server.bagChanged(role, 0);
    uim.show(UIType.UnionPop);
    tap(page<{ btn_create: Control }>().btn_create);
    const dialog = uim.getUI(UIType.UnionCreateDialog) as UnionCreateDialog;
    dialog.textinput.write('桃园义社');
    tap(dialog.btn_create);
    expect([gd.union.unionName, gd.union.getUnionPosition(), game.own.fighterObject.unionName]).toEqual([
        '桃园义社',
        20,
        '桃园义社',
    ]);

    uim.show(UIType.UnionPop, new UIData(undefined, 2, 1));
    tap((page<UnionAct>().page as unknown as { btn_donate: Control }).btn_donate);
    expect([gd.union.unionLevel, gd.union.unionJuYiExp, gd.bag.getCount(OFFERING, true)]).toEqual([2, 0, 2]);

    uim.show(UIType.UnionPop, new UIData(undefined, 1));
    const members = page<UnionPopMember>();
    expect(members.unionList.items.length).toBe(1);
    tap(members.btn_exit);
    const [question] = AlertDlgManager.ins.all;
    if (question) tap(question.btn_agree);
    expect(gd.union.haveUnion).toBe(false);
});
