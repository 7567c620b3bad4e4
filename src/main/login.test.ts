import { expect, it } from 'vitest';
import { gd, LOGIN_ORDER } from '#core/gd';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { InBuffer } from '#net/messages/InBuffer';
import { wire } from '#net/messages/wire';
import { Client } from '../../practice/game/testing/Client';
import { openWorld } from '../../practice/game/testing/openWorld';
import { playGame } from '../../tests/harness/game';

const game = await playGame();

it('holds what the server tells at login, with no window open', () => {
    game.role.role.level = 10;
    gd.player.level = 10;
    for (const alias of LOGIN_ORDER) gd[alias].sendLoginReq?.();
    game.play(2000);
    const { freeVipData, mojin, shaizi, diwangHertData, inherit, chongWuEquip, shouJue, peak, tulu } = gd;
    expect(Object.keys(gd.goalVipData.goalLevelStateDic)).toHaveLength(8);
    expect(Reflect.get(freeVipData, 'data')).not.toHaveLength(0);
    expect(gd.yupeiData).toMatchObject({ cfgId: 1, dailyPoint: 0 });
    expect([mojin, shaizi]).toMatchObject([
        { mojinInfo: { type: 1, level: 0 } },
        { cfgData: { supremeDiceBeanList: [{ successNumber: [2, 2, 2] }, { successNumber: [6, 6, 6] }] } },
    ]);
    expect([diwangHertData, tulu]).toMatchObject([
        { svrData: new Array(6).fill({ level: 0 }) },
        { unlockedHandbookCids: [] },
    ]);
    expect([inherit, chongWuEquip, shouJue]).toMatchObject([
        { lineageUnionId: 1 },
        { equipStreng: { 190: 10001, 195: 60001 } },
        { equiped: new Array(9).fill(null), maxLock: 4 },
    ]);
    expect([gd.xuanbing, gd.linggenshenghua]).toMatchObject([
        { cfgData: 1, lv: 1 },
        { svrData: new Array(12).fill({ level: 0 }) },
    ]);
    expect(gd.honourbattle).toMatchObject({ wzzbCountInfo: { leftCount: 3, playerBean: { dan: 1 } } });
    expect([gd.kuafu, gd.leaguebattleData, peak]).toMatchObject([
        { iskuafu: true },
        { DFLSInfo: { season: 1, participants: [] } },
        { season: 1, lv: 0 },
    ]);
    expect([gd.xiuluoxunzhang, gd.zhenying, gd.fcm]).toMatchObject([
        { cfgId: 1 },
        { chooseZhenYing: 0, ZYShiLiInfo: { jingYun: 300, shenFeng: 260 } },
        { isAdult: 1 },
    ]);
});

it('asks after the login only what the server answers', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { send } = wire;
    const unanswered: string[] = [];
    for (const alias of LOGIN_ORDER) {
        wire.send = (id, bytes) => {
            const isAnswered = isRequest(id) && client.ask(id, ...decodeRequest(id, new InBuffer(bytes))).length > 0;
            if (!isAnswered) unanswered.push(`${alias} ${id}`);
        };
        gd[alias].sendLoginReq?.();
    }
    wire.send = send;
    expect(unanswered).toEqual([]);
});
