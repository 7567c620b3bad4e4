import { expect, it } from 'vitest';
import { LOGIN_ORDER } from '#core/gd';
import type { OutId } from '#net/messages/catalogue';
import { tokenOf } from '../web/settings';
import { Client } from './testing/Client';
import { openWorld } from './testing/openWorld';

const ids = (client: Client): number[] => client.heard.map(({ id }) => id);

it('leads a newcomer from the login to the map, and knows the role at the next visit', () => {
    const server = openWorld();
    const first = new Client(server).enter('tester1', { name: '赵子龙' });
    // nothing more before the client asks: nobody listens while it loads
    expect(ids(first).slice(0, 4)).toEqual([1002, 1018, 1029, 1006]);
    // features greet, too; the order of these matters to clients
    const order = [1006, 32001, 8025, 8001, 8003, 9002, 8033, 10002, 13001, 102003, 8002, 67101, 67102];
    expect([...new Set(ids(first))].filter(id => order.includes(id))).toEqual(order);
    const { uid } = first.last(1018);
    const [own, others] = first.all(67102);
    expect(own?.addPlayers.map(player => player?.lid)).toEqual([uid]);
    expect(others?.addNpcs.length).toBeGreaterThan(3);

    first.leave();
    const again = new Client(server).enter('tester1');
    expect(again.last(1002)).toMatchObject({ roleName1: '赵子龙', lastLoginUid: uid });
    expect(again.last(8002).name).toBe('赵子龙');
});

it('tells the first page when the same role enters from a second one, and cuts its line', () => {
    const server = openWorld();
    const first = new Client(server).enter('tester1');
    const second = new Client(server).enter('tester1');
    expect(first.last(43106)).toBe('您的角色已在其他页面登录');
    server.clock.advance(1000);
    expect([first.isCut, second.isCut, server.find(second.player.lid)]).toEqual([true, false, second.player]);
});

it('lets nobody in with a wrong token, nor into the role of another account', () => {
    const server = openWorld();
    const { uid } = new Client(server).enter('tester1').last(1018);
    const thief = new Client(server);
    const login = (token: string) => {
        thief.send(1106, [{ key: 'uid', value: 'tester2' }], '');
        return thief.ask(1001, 'tester2', 1, 1, 1, '', '', 0, '', '', 1, token);
    };
    expect(login(tokenOf('tester1'))).toEqual([{ id: 7003, data: '登录信息无效，请重新登录' }]);
    expect(login(tokenOf('tester2')).map(({ id }) => id)).toEqual([1002]);
    expect(thief.ask(1028, uid)).toEqual([{ id: 7003, data: '没有这个角色' }]);
    expect(thief.ask(1008)).toEqual([]);
});

/** What each data model asks for when the role has entered. Some ask nothing. */
const QUESTIONS: Record<string, readonly OutId[]> = {
    guanzhi: [286001],
    fame: [33021],
    forge: [13058],
    cuitiData: [232004, 232005],
    linggentianmingData: [233001],
    privilege: [231001],
    chongWu: [239005],
    magicweapon: [244004],
    xunbao: [216004, 11033],
    zhenfa: [245001],
    kuafusbk: [234002],
    yupeiData: [56007],
    sectSkill: [246001],
    skill: [9008, 9012],
    longzhuangdata: [247003, 247006],
    activity: [270001, 4003, 4217, 4221, 4243, 16002, 4286, 4236, 4204, 4211],
    yaoqianshu: [254001],
    tulu: [210001],
    xiuLuoAchievement: [257001],
    xiuluoxunzhang: [256001],
    player: [13077, 8064, 8071, 8073],
    tongtianroad: [235001],
    honourbattle: [126017, 126044],
    tianming: [259005],
    chouqian: [259001],
    guaji: [260001],
    zhulingdata: [237001],
    weiwang: [261001],
    zhenying: [262003, 223004],
    baodi: [264003],
    xuanbing: [265001],
    tianshushenjian: [266001],
    shenbinggaizao: [267002],
    shaizi: [268003],
    diwangHertData: [271001],
    yihuo: [273001],
    sbzhuhunData: [275002],
    lingzhuangStrength: [276001],
    door: [272001],
    jiuzizhenyan: [277001],
    mingge: [280001, 280012],
    qianming: [279001],
    xinghun: [283003],
    leaguebattleData: [281004, 281007, 281012],
    shengqi: [222010],
    peak: [],
    freeVipData: [287003],
    weektask: [288001],
    autopatrol: [289001],
    recharge: [],
    mojin: [291001],
    boss: [],
    union: [292002],
};

it('answers whatever a client asks after the login', () => {
    const client = new Client(openWorld()).enter('tester1');
    expect(Object.keys(QUESTIONS)).toEqual(LOGIN_ORDER);
    const unanswered = Object.values(QUESTIONS)
        .flat()
        .filter(id => {
            const args = client.blankArgs(id);
            return client.ask(id, ...args).length === 0;
        });
    expect(unanswered).toEqual([]);
});
