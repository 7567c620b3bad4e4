/*
 * Declares message group 231, in which an empty request asks for the privileges and 231002 carries
 * them.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

/**
 * In 231002 a cid stands in every beanList row and once more beside the list, so keep the two
 * apart.
 */
const privilegeGroup = group({
    group: 231,
    in: {
        // privileges
        231002: rec({
            beanList: list(opt(rec({ cid: vint, time: vint, reward: vint, firstReward: vint }))),
            cid: vint,
        }),
        // unused
        231004: rec({ state: vint, enabledProtect: vint }),
    },
    out: {
        // ask privileges
        231001: [],
        // unused: value
        231003: [vint],
    },
});
export class PrivilegeModel extends messageModel(privilegeGroup) {}
