import { beforeAll, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { emIns, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { row } from '#core/tables/Row';
import { mentionable } from '#hud/chat/partners';
import { blankAnswer } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { type PlayerBean, playerBean } from '#net/messages/groups/MapModel';
import { Long } from '#net/messages/Long';
import { log } from '#platform/log';
import { playGame } from '../../../../tests/harness/game';
import { registry } from '../../ai/registry';
import { Player } from '../../entities/Player';
import { PlateTitles } from '../../plates/PlateTitles';
import { GREY, WHITE } from './sides';

const [TOWN, FIELD] = [10010, 103];
const STRANGER = 77;
const [FRIENDS, FOES] = [1, 2];

let game: Awaited<ReturnType<typeof playGame>>;

beforeAll(async () => {
    game = await playGame();
    uim.hideAllUI();
    gd.arpgInst.biqiMyGroup = gd.honourbattle.myCamp = FRIENDS;
});

/** Goes to the field, as if it were of some class, and meets somebody there. */
function meet(cls: number, group: number, sex = 1): Player {
    const field = cm.map[FIELD];
    if (!field) throw new Error('There is no field');
    cm.map[FIELD] = { ...field, cls };
    game.travel(FIELD, 47, 21);
    cm.map[FIELD] = field;
    const lid = Long.createLongFromNumber(STRANGER);
    const { gridX: x, gridY: y } = game.own;
    const bean: PlayerBean = { ...(blank(playerBean) as PlayerBean), lid, rid: lid, name: '张三', group, x, y };
    Object.assign(bean, { career: 1, sex, level: 9, hp: lid, maxHp: lid });
    game.server.world.send(game.role, 67102, { ...blankAnswer(67102), addPlayers: [bean] });
    game.play(100);
    const stranger = registry.players()[STRANGER];
    if (!stranger) throw new Error('Nobody came');
    return stranger;
}

it.each([
    ['the common maps of servers', 50, FOES, '张三', null],
    ['the border battlefield, a friend', 36, FRIENDS, '张三', GREY],
    ['the border battlefield, a foe', 36, FOES, '张三', Html.New165],
    ['the honour battles', 57, FOES, '张三', Html.New165],
    ['the contest of the kings', 58, FOES, '张三', Html.New165],
    ['the battle for the strongholds', 61, FOES, '张三', WHITE],
    ['the zombie hunt', 82, FOES, '张三', WHITE],
    ['the fire monkey', 86, FOES, '神秘玩家', null],
    ['the mountain of spirit beasts', 88, FOES, '神秘玩家', null],
    ['the road to hell', 90, FOES, '神秘玩家', null],
    ['the feast', 91, FOES, '神秘玩家', null],
])('shows others as the map wants it: %s', (_map, cls, group, name, colour) => {
    const { length } = log.lines;
    const { fighterObject } = meet(cls, group);
    expect(fighterObject.name).toBe(name);
    if (colour !== null) expect(fighterObject.nameColor).toBe(colour);
    game.travel(TOWN, 25, 32);
    expect(emIns.PLAYERCLASS).toBe(Player);
    expect(log.lines.slice(length).filter(line => /^\w*Error: /.test(line))).toEqual([]);
});

it.each([
    ['where servers meet', 50, ['张三'], 1],
    ['on the zombie hunt', 82, [], 0],
])('names people in the chat, and shows their titles when they live again: %s', (_map, cls, names, titles) => {
    const stranger = meet(cls, FRIENDS);
    const { gridX: x, gridY: y, realUid: lid, playerObject } = stranger;
    playerObject.titleId = Object.values(cm.title).find(({ specially }) => cm.effect[specially])?.id ?? 0;
    const { world } = game.server;
    world.send(game.role, 69006, { lid, killerId: lid, killerName: '' });
    game.until(() => playerObject.isDead);
    world.send(game.role, 67105, { lid, hp: lid, inner: lid, shield: 0, x, y });
    game.until(() => !playerObject.isDead);
    game.play(100);
    const shown = stranger._entityInfo?.view.children.find(child => child instanceof PlateTitles);
    expect([mentionable().map(({ name }) => name), shown?.count ?? 0]).toEqual([names, titles]);
    game.travel(TOWN, 25, 32);
});

it.each([
    { sex: 1, models: [11, 21, 9498] },
    { sex: 2, models: [12, 22, 9499] },
])('dresses strangers on the road to hell by their sex alone: $sex', ({ sex, models }) => {
    cm.global[43065] = row('global', { value: 'unread&11#12&21#22&31#32' });
    const { playerObject, realUid: lid } = meet(90, FOES, sex);
    game.server.world.send(game.role, 67111, { lid, fashionType: 1, fashionId: 1 });
    game.server.world.send(game.role, 67112, { lid, equip: { equipIndex: 1, itemId: 1 } });
    game.server.world.send(game.role, 67120, { ...blankAnswer(67120), lid, unionId: lid, unionName: '桃园' });
    game.server.world.send(game.role, 67121, { ...blankAnswer(67121), lid, unionName: '桃园' });
    game.play(100);
    const { clothModel, weaponModel, hatModel, unionName } = playerObject;
    expect([clothModel, weaponModel, hatModel]).toEqual(models);
    expect([unionName, playerObject.unionId]).toEqual(['', Long.Zero]); // nor does his guild betray him
    game.travel(TOWN, 25, 32);
});

it('marks whoever holds the clue to the fire monkey, and nobody who has lost it', () => {
    const holder = (id: number) => ({ ...blankAnswer(71064), buffOwner: Long.createLongFromNumber(id) });
    gd.boss.fireMonkeyInfo = holder(STRANGER);
    const { playerObject } = meet(86, FOES);
    expect([playerObject.name, playerObject.titleId]).toEqual(['八卦生门线索拥有者', 1809]);
    gd.boss.fireMonkeyInfo = holder(0);
    gd.boss.sendNotif(Notif.fireMonkeyChanged);
    expect([playerObject.name, playerObject.titleId]).toEqual(['神秘玩家', 0]);
});
