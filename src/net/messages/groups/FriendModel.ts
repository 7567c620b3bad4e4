import { bool, list, long, opt, rec, string, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

// Assumed: the order and types of the fields.
const friendBean = rec({ uid: long, name: string, level: vint, career: vint, sex: vint, offline: long });
export type FriendBean = Value<typeof friendBean>;

const friendGroup = group({
    group: 100,
    in: {
        // friends (assumed)
        100001: rec({
            friendList: list(opt(friendBean)),
            zuijinList: list(opt(friendBean)),
            choudiList: list(opt(friendBean)),
            hmdList: list(opt(friendBean)),
            applyList: list(opt(friendBean)),
        }),
        // friend changed (fields assumed)
        100005: rec({ type: vint, removed: bool, friend: opt(friendBean) }),
    },
    out: {
        // add player: kind, roleId, name
        100004: [vint, long, string],
        // take off a list: kind 1 friends, 3 enemies, 4 blacklist; roleId (id assumed)
        100006: [vint, long],
        // answer friend: answer, roleId (assumed)
        100007: [vint, long],
    },
});
export class FriendModel extends messageModel(friendGroup) {}
