/*
 * Plays scenes of the companion windows and checks what their buttons send and what their texts
 * and stars show. The scene is set up once for the file, and page fetches the page of the open
 * window, so it must be called after scene.show. Server answers are imitated with receive, and a
 * frame is played before the result is read.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { Image } from '#kit/Image';
import { receive } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { ChongWuLevelUpPanel } from './ChongWuLevelUpPanel';
import type { ChongWuPanel } from './ChongWuPanel';
import type { ChongWuSelectPanel } from './ChongWuSelectPanel';

const scene = await watchScene('ChongWuPop');
const page = <P>(): P => (uim.getUI(UIType.ChongWuPop) as PopCommon).page as P;

it('refuses the companion that the player has, and asks before it is changed', async () => {
    await scene.show('a companion');
    const { btn_change, head2, txt_name } = page<ChongWuSelectPanel>();
    // A tap gives back the requests sent, then the notices shown: here nothing is sent and one
    // notice appears.
    expect(scene.tap(btn_change)).toEqual([[], ['已拥有该侠侣']]);
    scene.tap(head2);
    // Another companion brings neither a request nor a notice on the first tap, since the player
    // is asked first.
    expect([txt_name.text, scene.tap(btn_change)]).toEqual(['苍狼', [[], []]]);
});

it('lights a star for each level of a tier, and offers nothing above the highest level', async () => {
    await scene.show('rising');
    const panel = page<ChongWuLevelUpPanel>();
    // Joins the last character of the ten picture names: three lit stars end in 2 and the other
    // seven in 1, which gives 2221111111.
    const stars = (): string =>
        Array.from({ length: 10 }, (_, at) => panel.part(Image, `img_star${at}`).source.at(-1)).join('');
    expect([stars(), scene.tap(panel.btn_up)[0]]).toEqual(['2221111111', [[239002]]]);
    receive(239001, 0);
    scene.frame();
    // An answer of 0 is not kept as 0: cfgId becomes 99999, and the name says that there is no
    // companion.
    expect([gd.chongWu.cfgId, panel.txt_name.text]).toEqual([99999, '当前没有侠侣']);
    receive(239001, 2020);
    scene.frame();
    expect([stars(), panel.grp_up.visible, gd.chongWu.getLevelUpHint()]).toEqual(['2222222222', false, false]);
});

it('says in plain words all that the next level asks for', async () => {
    for (const [id, txt] of [
        [-1, '需要99级'],
        [-2, '需要98级'],
    ] as const)
        cm.conditions[id] = row('conditions', { id, conditionType: 1, conditionParam: '99', txt });
    // Joins the two conditions made above into one row; they must come out as two lines, in this
    // order.
    cm.chongWu[2014] = { ...(cm.chongWu[2014] ?? row('chongWu', {})), conditions: '-1&-2' };
    await scene.show('looks');
    const { txt_condition } = (uim.getUI(UIType.GuanZhiPop) as PopCommon).page as ChongWuPanel;
    expect(txt_condition.text.match(/[^\n]+/g)).toEqual(['需要99级', '需要98级']);
});
