/*
 * Declares group 9 and builds its model class. The full list 9002 and the single change 9004 share
 * one skill record and both carry `fightValue`, whereas 9006 brings just a skill id with its spec
 * ids.
 */
import { bool, list, opt, rec, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

/**
 * In 9002 `opt` wraps the rows and in 9004 the single field, so readers of either message have to
 * expect a missing skill.
 */
export const skillBean = rec({
    skillId: vint,
    level: vint,
    breakthrough: vint,
    skillState: bool,
    skilledPoint: vint,
    skillSpecIds: list(vint),
});
export type SkillBean = Value<typeof skillBean>;

const skillGroup = group({
    group: 9,
    in: {
        // skills
        9002: rec({ skillInfo: list(opt(skillBean)), fightValue: vint }),
        // skill changed
        9004: rec({ skillBean: opt(skillBean), fightValue: vint }),
        // skill effects
        9006: rec({ skillId: vint, skillSpecIds: list(vint) }),
        // awakenings
        9009: list(opt(rec({ skill: vint, lv: vint }))),
        // inscriptions
        9013: list(opt(rec({ type: vint, level: vint }))),
    },
    out: {
        // ask awakenings
        9008: [],
        // raise awakening: skillId, always 1
        9010: [vint, vint],
        // raise inscription: type
        9011: [vint],
        // ask inscriptions
        9012: [],
    },
});
export class SkillModel extends messageModel(skillGroup) {}
