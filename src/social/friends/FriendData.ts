/*
 * Keeps the five lists of people that the server reports and tells the windows when they change. A
 * full record replaces all five arrays; a single change edits one of them in place. Both paths end
 * in Notif.friendRecordChanged, sent after the lists are up to date, so listeners can read them at
 * once.
 */
import type { FriendContract } from '#core/contracts/FriendContract';
import type { FriendBean, In, Long } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';
import { PEOPLE } from '#ui/people/personActions';
import { present } from '../shared/present';

/** Whom the player knows: friends, recent contacts, enemies, those it does not hear, and those who ask for its friendship. */
export class FriendData extends DataBase implements FriendContract {
    friendList: FriendBean[] = [];
    zuijinList: FriendBean[] = [];
    choudiList: FriendBean[] = [];
    hmdList: FriendBean[] = [];
    applyList: FriendBean[] = [];

    updateFriendList(record: In<100001>): void {
        this.friendList = present(record.friendList);
        this.zuijinList = present(record.zuijinList);
        this.choudiList = present(record.choudiList);
        this.hmdList = present(record.hmdList);
        this.applyList = present(record.applyList);
        // Two notices stand for the whole reload; the other three lists get none of their own.
        for (const type of [PEOPLE.friends, PEOPLE.applicants]) this.sendNotif(Notif.friendRecordChanged, { type });
    }

    /** Somebody joins a list, leaves it, or has changed. */
    changeFriendList(record: In<100005>): void {
        const { type, removed, friend } = record;
        const list = this.listOf(type);
        if (list && friend) {
            const at = list.findIndex(({ uid }) => uid.equals(friend.uid));
            // A known uid is replaced where it stands, or cut out when removed; an unknown one is
            // appended, unless it was to be removed, which changes nothing.
            if (at >= 0) list.splice(at, 1, ...(removed ? [] : [friend]));
            else if (!removed) list.push(friend);
        }
        this.sendNotif(Notif.friendRecordChanged, record);
    }

    isInHeiMingDan(roleId: Long): boolean {
        return this.hmdList.some(({ uid }) => uid.equals(roleId));
    }

    private listOf(type: number): FriendBean[] | undefined {
        const { friends, recent, enemies, blacklist, applicants } = PEOPLE;
        // Built anew on each call, because updateFriendList puts new arrays into the fields and a
        // kept map would still point to the old ones.
        return new Map<number, FriendBean[]>([
            [friends, this.friendList],
            [recent, this.zuijinList],
            [enemies, this.choudiList],
            [blacklist, this.hmdList],
            [applicants, this.applyList],
        ]).get(type);
    }
}
