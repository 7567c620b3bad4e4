/*
 * Describes group 121, which tracks goals and rewards per level. 121002 carries the whole list of
 * levels, while 121004 and 121005 carry the reward state or one goal of a single level.
 */
import { list, opt, rec, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

/**
 * Shared by the full list in 121002 and the single update in 121005, so a field changed here
 * alters the layout of both messages.
 */
export const fakeVipGoalBean = rec({ goalId: vint, curCount: vint, isDone: vint });
export type FakeVipGoalBean = Value<typeof fakeVipGoalBean>;

const fakevipGroup = group({
    group: 121,
    in: {
        // goal vip
        121002: rec({
            dayReward: vint,
            fakeVipList: list(
                opt(
                    rec({
                        level: vint,
                        fakeVipGoalBean: list(opt(fakeVipGoalBean)),
                        isReceivePrize: vint,
                        dayReward: vint,
                    }),
                ),
            ),
        }),
        // reward state
        121004: rec({ level: vint, isReceivePrize: vint }),
        // goal changed
        121005: rec({ level: vint, fakeVipGoalBean: opt(fakeVipGoalBean) }),
    },
    out: {
        // activate level: level
        121008: [vint],
        // claim daily reward
        121009: [],
    },
});
export class FakevipModel extends messageModel(fakevipGroup) {}
