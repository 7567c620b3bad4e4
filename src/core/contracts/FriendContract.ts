/*
 * Keeps four lists of one friend type plus applications, whose type is taken from message 100001
 * and so follows any change to it.
 */
import type { DataBase } from '#core/DataBase';
import type { FriendBean, In, Long } from './messages';

/** What other code asks of `gd.friend`. */
export interface FriendContract extends DataBase {
    friendList: FriendBean[];
    zuijinList: FriendBean[];
    choudiList: FriendBean[];
    hmdList: FriendBean[];
    applyList: In<100001>['applyList'];

    changeFriendList(record: In<100005>): void;
    isInHeiMingDan(roleId: Long): boolean;
    updateFriendList(record: In<100001>): void;
}
