/*
 * Defines the gallery states of the crafting window, along with its result popup and the batch
 * dialog. Most states fill the player's bag first and then open the window at a given tab.
 */
import { cm } from '#core/cm';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const [GOLD, ORE, METAL, CHARM, POTION] = [499, 1001, 1021, 1011, 2001];
const [SABRE, GLAIVE, FLAME_SABRE, RING] = [101110, 101120, 101130, 104010];
const WORN = { 1: SABRE };
const [RECIPES, RANDOM, GEAR] = [0, 3, 4];
const [METALS, APART, WEAPONS] = [1, 500, 401];

/**
 * The numbers after the bag become the window's arguments: 0, 1, 1, 2 means tab 0, kind 1, group 1
 * and place 2.
 */
const open =
    (held: Readonly<Record<number, number>>, ...args: number[]): SceneState =>
    () => {
        becomeSmith(held, WORN);
        uim.show(UIType.HechengPop, new UIData(undefined, ...args));
    };

const RICH = { [GOLD]: 12_800, [ORE]: 34, [METAL]: 2, [CHARM]: 1, [POTION]: 7, [SABRE]: 1, [GLAIVE]: 2 };

export default windowScene('HechengPop', {
    usual: open(RICH, RECIPES, METALS, 1, 2),
    'nothing held': open({}, RECIPES),
    gear: open(RICH, GEAR, WEAPONS),
    'taking apart': open(RICH, RECIPES, APART),
    random: place => {
        // The inner function is run at once, so that the blessing message arrives after the window
        // has been opened.
        void open({ ...RICH, [RING]: 2 }, RANDOM)(place);
        receive(31015, { configId: 20021, blessProgress: 40 });
    },
    'a result': () => void uim.show(UIType.CompoundResultPop, new UIData([`${FLAME_SABRE}#1`])),
    many: () => {
        becomeSmith(RICH);
        // Takes the first recipe of group 1 among the metals.
        uim.show(UIType.BatchItemCompoundAlert, new UIData(cm.compound[METALS]?.[1]?.[0]));
    },
});
