/*
 * Gallery scenes of stores inside activities: packs, tokens, a store for merged servers and a
 * cart. Here the window is shown first and the store's message follows, as an answer to a page
 * that is already open.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { inWindow, receive, windowScene } from '#main/gallery';
import { list } from '#store/window/StorePop.scene';
import { becomeSmith } from '../../../tests/harness/smith';
import { tellGoals } from '../testGoals';
import { ActivityMergeStore } from './shops/ActivityMergeStore';

const BARGAINS = 83;
const [PACKS, TOKENS, CART] = [1211, 1212, 1213];
const [PACK_STORE, TOKEN_STORE, TOKEN] = [139, 880, 3022812];

const open =
    (activity: number, after: () => void): SceneState =>
    () => {
        becomeSmith({ 2: 300 });
        // Gives the player 8 tokens to spend.
        gd.bag.itemCount[TOKEN] = 8;
        tellGoals({});
        uim.show(UIType.ActivityPop, new UIData(undefined, BARGAINS, activity));
        after();
    };
/**
 * Returns a function, so the message is sent when the scene runs and not when the scenes are
 * listed.
 */
const cart =
    (storeIds: number[], buyCount = 0) =>
    () =>
        receive(16015, { actId: 0, storeIds, buyCount });

export default windowScene('Shops', {
    packs: open(PACKS, () => list(PACK_STORE, { 172: 1 })),
    tokens: open(TOKENS, () => list(TOKEN_STORE, { 181: 1, 185: 1 })),
    'merged servers': place => {
        becomeSmith({ 2: 300 });
        // This page is built directly, with a copy of the token activity's row as its data.
        const opened = inWindow(
            () => new ActivityMergeStore(),
            () => new UIData({ ...cm.activitys[TOKENS] }),
        )(place);
        // Comes after the page is placed, in the same order as in open.
        list(TOKEN_STORE);
        return opened;
    },
    cart: open(CART, cart([191, 195, 194])),
    'full cart': open(CART, cart([191, 195, 194, 192])),
    'cart used up': open(CART, cart([], 3)),
});
