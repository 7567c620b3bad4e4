import { expect, it } from 'vitest';
import { Setting } from '#core/registries/Setting';
import { UIType } from '#core/registries/UIType';
import type { TeamInviteDialog } from '#social/team/TeamInviteDialog';
import { EntityInfoType } from '#world/plates/EntityInfoType';
import { ZOMBIES } from '../../../../practice/features/maskedHunts/content';
import { playTogether } from '../../../../tests/harness/game';

const [RIGHT, LOOK] = [2, 6006];

const [zhao, zhang] = await playTogether([
    { user: 'tester1', name: '赵子龙' },
    { user: 'tester2', name: '张翼德' },
]);

it('hides who hunts the zombies, also from a tap, from who looks him up or for company, and behind a setting', () => {
    zhao.play(6000);
    for (const { itemId, count } of zhang.server.data.guilds.price) zhang.role.bag.give(itemId, 5 * count, true);
    zhang.role.role.level = 60;
    zhang.role.session.request(23004, '辽东铁骑', 1, 1, 1);
    zhang.play(500);
    zhao.travel(ZOMBIES, 20, 20);
    zhang.travel(ZOMBIES, 22, 20);
    const [x, y] = zhao.at(22, 20);
    zhao.screen.tap(x, y - 30);
    zhao.play(500);
    const bar = zhao.uim.getUI(UIType.BloodMainView) as unknown as { bar: { txt_name: { text: string } } };
    expect(bar.bar.txt_name.text).not.toContain('张翼德');
    zhao.gd.arpgInst.ctrlKey = true;
    zhao.sent.length = 0;
    zhao.screen.tap(x, y - 30, { button: RIGHT });
    zhao.play(500);
    expect(zhao.sent.filter(([id]) => id === LOOK)).toEqual([]);
    zhao.uim.show(UIType.TeamInviteDialog); // with all who are on the map
    zhao.play(500);
    expect((zhao.uim.getUI(UIType.TeamInviteDialog) as TeamInviteDialog).list_player.cells).toEqual([]);
    const seen = zhao.people[zhang.role.lid];
    seen?.checkSystemSet(Setting.guilds);
    expect(seen?._entityInfo?.getText(EntityInfoType.UNIONNAME)?.view.visible ?? false).toBe(false);
});
