import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { row } from '#core/tables/Row';
import { Vars } from '#core/Vars';
import { VekGame } from '#core/VekGame';
import { Group } from '#kit/Group';
import type { AnimationPlayerBase } from '#world/avatar/AnimationPlayerBase';
import { openScreen } from '../../../tests/harness/screen';
import { UIMonsterAnimation } from './UIMonsterAnimation';
import { UIPlayerAnimation } from './UIPlayerAnimation';
import { UISceneEffectAnimation } from './UISceneEffectAnimation';

await openScreen();
const [WOLF, GIANT, SWORD, ROBE, HAT] = [1, 2, 11, 12, 13];
const [PLAIN, UNARMED, HOODED] = [50, 51, 52];
cm.monster[WOLF] = row('monster', { model: 701 });
cm.monster[GIANT] = row('monster', { model: 702, show: 150 });
cm.item[SWORD] = row('item', { 17: '301#302' });
cm.item[ROBE] = row('item', { 17: '101#102', 18: '601#602' });
cm.item[HAT] = row('item', { 17: '401' });
cm.title[PLAIN] = row('title', { model: '900', roles: 1 });
cm.title[UNARMED] = row('title', { model: '900', roles: 1, showWeapon: 1 });
cm.title[HOODED] = row('title', { model: '900', roles: 2 });
cm.effect[70] = row('effect', { model: 70, show: 150, blendmode: 'add' });
cm.effect[71] = row('effect', { model: 19_500, show: 80 });

/** Layer -> its model, from the bottom up. */
const modelsOf = (player: AnimationPlayerBase | null): number[][] =>
    [0, 1, 2, 3, 4, 5, 6, 7, 10].flatMap(layer => {
        const data = player?.getDataSet(layer);
        return data ? [[layer, data.model]] : [];
    });

it('shows one monster at a time, in the size of its row', () => {
    const group = new Group();
    const preview = new UIMonsterAnimation();
    preview.x = 30;
    preview.init(group, GIANT);
    expect(preview.animal?.view.scale.x).toBe(1.5);
    preview.init(group, WOLF);
    expect([preview.animal?.view.scale.x, group.children.map(({ x }) => x), modelsOf(preview.animal)]).toEqual([
        1,
        [30],
        [[0, 701]],
    ]);
    preview.init(group, 99);
    expect([preview.animal, group.children]).toEqual([null, []]);
});

it.each([
    {
        look: 'none',
        fashion: 0,
        shows: [
            [1, 102],
            [2, 302],
            [5, 401],
            [6, 602],
        ],
    },
    {
        look: 'a plain one',
        fashion: PLAIN,
        shows: [
            [1, 900],
            [2, 302],
            [5, 401],
        ],
    },
    {
        look: 'one without weapons',
        fashion: UNARMED,
        shows: [
            [1, 900],
            [5, 401],
        ],
    },
    {
        look: 'one with a hood',
        fashion: HOODED,
        shows: [
            [1, 900],
            [2, 302],
        ],
    },
])('dresses a figure, look over it: $look', ({ fashion, shows }) => {
    const preview = new UIPlayerAnimation(new Group());
    preview.init2(2, SWORD, ROBE, 0, HAT, 0, 0, fashion);
    expect(modelsOf(preview.animal)).toEqual(shows);
    preview.dispose();
});

it('lets a figure that looks as before go on moving', () => {
    const preview = new UIPlayerAnimation(new Group());
    const players = [SWORD, SWORD, 0].map(weapon => {
        preview.init2(2, weapon, ROBE, 0, HAT);
        return preview.animal;
    });
    expect([players[1] === players[0], modelsOf(preview.animal).some(([layer]) => layer === 2)]).toEqual([true, false]);
    preview.dispose();
});

it.each([
    {
        look: 'clothes, with hair and their wings',
        title: { type: 1, model: '101#102', effectmodel: '601#602' },
        is: [
            [1, 102],
            [5, 9104],
            [6, 602],
        ],
    },
    { look: 'clothes with a hood', title: { id: HOODED, type: 1, model: '900' }, is: [[1, 900]] },
    { look: 'a weapon, which nobody holds', title: { type: 0, model: '301#302' }, is: [[2, 302]] },
])('shows a look by itself: $look', ({ title, is }) => {
    const preview = new UIPlayerAnimation(new Group());
    preview.showLook(2, row('title', title));
    expect(modelsOf(preview.animal)).toEqual(is);
    preview.dispose();
});

it('lets an effect go on that is asked for again, unless it is played a number of times', () => {
    const group = new Group();
    const preview = new UISceneEffectAnimation();
    const goesOn = (effect: number, count?: number): boolean => {
        const [before] = group.children;
        preview.init(group, effect, 0, undefined, count);
        return group.children[0] === before;
    };
    expect([goesOn(70), goesOn(70), goesOn(71), goesOn(71, 1), goesOn(71, 1)]).toEqual([
        false,
        true,
        false,
        false,
        false,
    ]);
    preview.dispose();
    expect([goesOn(71), goesOn(71)]).toEqual([false, true]);
});

it('scales effects, but no large models, by the setting of the run', () => {
    const group = new Group();
    const preview = new UISceneEffectAnimation();
    const scaleOf = (effect: number, percent = 0): number | null | undefined => {
        preview.init(group, effect, percent);
        return preview.animal?.scale;
    };
    expect([scaleOf(70), scaleOf(70, 50), preview.animal?.blendMode]).toEqual([1.5, 0.5, 'add']);
    Vars.modelScale = true;
    expect(scaleOf(71)).toBe(0.8);
    Vars.modelScale = false;
    group.dispose();
    expect(preview.animal).toBeNull();
    expect(() => VekGame.Instance.removeUpdate(preview)).not.toThrow();
});
