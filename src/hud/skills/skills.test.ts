/*
 * Drags skills between the list and the keys in a played game and checks after each release what
 * the first three keys hold. The drags go through the screen as press, moves and release, so list,
 * panel, request and answer all take part. The other case checks which picture a key gets.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { row } from '#core/tables/Row';
import type { Control } from '#kit/Control';
import { receive } from '#main/gallery';
import { AudioManager } from '#ui/sound/AudioManager';
import { playGame } from '../../../tests/harness/game';
import { H5SkillPanel } from './H5SkillPanel';
import { H5SkillPop } from './H5SkillPop';
import { H5SkillShortCutRender } from './H5SkillShortCutRender';
import { keyPicture } from './skillPictures';

const [BASIC, FIREBALL, THUNDER, PASSIVE] = [10101, 12011, 12041, 12071];
const MAGE = 2;

js_gameVars.mobileUI = true;
const game = await playGame({ career: MAGE });
AudioManager.Instance.isSoundMute = true;

function open(): H5SkillPanel {
    const window = uim.show(UIType.H5SkillPop);
    game.play(400);
    if (window instanceof H5SkillPop && window.page instanceof H5SkillPanel) return window.page;
    throw new Error('There is no skill page');
}

/**
 * A cleared key gives 0, a key without an entry undefined.
 */
const keys = (): (number | undefined)[] => [20, 21, 22].map(index => gd.player.mSkillHandDic[index]?.param);

it('puts skills on keys, lets them change places, and takes them off', () => {
    const blank = { breakthrough: 0, skilledPoint: 0, skillSpecIds: [], skillState: true };
    // Makes 12071 passive, so the list must leave it out although it is learnt.
    cm.global[42996] = row('global', { value: String(PASSIVE) });
    const skillInfo = [THUNDER, FIREBALL, PASSIVE, BASIC].map(skillId => ({ skillId, level: 1, ...blank }));
    receive(9002, { skillInfo, fightValue: 0 });
    const page = open();
    const shown = page.list_skill.items.source.map(skill => (skill as { skillId: number }).skillId);
    // The skills were sent in mixed order and are expected by rising id.
    expect(shown).toEqual([BASIC, FIREBALL, THUNDER]);

    const middle = (control: Control | null | undefined) => control?.toStage(36, 36) ?? { x: 0, y: 0 };
    const key = (at: number): Control | undefined =>
        page.grp_skill_l.children.find(
            child => child instanceof H5SkillShortCutRender && child.name === String(20 + at),
        );
    const drag = (from: Control | null | undefined, to: { x: number; y: number }): void => {
        const { x, y } = middle(from);
        game.screen.press(x, y);
        game.screen.move((x + to.x) / 2, (y + to.y) / 2);
        game.screen.move(to.x, to.y);
        game.screen.release(to.x, to.y);
        game.play(300);
    };
    expect(keys()).toEqual([BASIC, 0, 0]);
    drag(page.list_skill.getCell(1), middle(key(1)));
    expect(keys()).toEqual([BASIC, FIREBALL, 0]);
    drag(page.list_skill.getCell(1), middle(key(2))); // it lies on a key already
    expect(keys()).toEqual([BASIC, FIREBALL, 0]);
    // The fireball goes from key 21 to key 20, and the basic attack that lay there moves to 21 in
    // exchange.
    drag(key(1), middle(key(0)));
    expect(keys()).toEqual([FIREBALL, BASIC, 0]);
    // This button lies beside the keys, so letting go there clears key 21.
    drag(key(1), middle(page.btn_showCircle));
    expect(keys()).toEqual([FIREBALL, 0, 0]);
});

it('shows the basic attack of the own career', () => {
    // Career 2 takes the second icon of the basic attack; other skills use their first, and 0 has
    // none.
    expect([keyPicture(BASIC), keyPicture(FIREBALL), keyPicture(0)]).toEqual(['S_attack_2', 'S_fireball', '']);
});
