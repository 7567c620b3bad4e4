/*
 * Keeps the client's picture of the player's guild and of the guilds around it. Server records
 * come in through the update and set methods, which copy them into plain fields; many of these
 * then send a notification, so that whoever listens reads the fields anew. A full record goes
 * through updateUnionInfo, and clearUnionInfo undoes the membership when the guild is gone. Both
 * hand the members to listMembers, which derives the online figures, and the player's own post is
 * looked up in that same list. Members must therefore be stored before anything that depends on
 * the post.
 */
import { CallBack3 } from '#core/CallBack3';
import type { GuildInfo, GuildMember, GuildSetting, GuildSummary, In, Long } from '#core/contracts/messages';
import { UnionConst, type UnionContract } from '#core/contracts/UnionContract';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { emIns, late, ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { escapeText } from '#core/text/richText';
import { UnionModel } from '#net/messages/groups/UnionModel';
import type { Npc } from '#world/entities/Npc';
import type { Player } from '#world/entities/Player';
import { present } from '../../shared/present';
import { GuildWorks } from './GuildWorks';

/**
 * An entry of the packet list with null taken out of the type, as it is after present has gone
 * over the list.
 */
type Packet = NonNullable<In<23040>['unionRedPackBeanList'][number]>;

/**
 * A higher number is a higher post, which is why posts can be compared with <. 10 and 5 share one
 * name, and a number that is not listed gives an empty name in getUnionPositionLang.
 */
const POSTS: Readonly<Record<number, string>> = { 20: '会长', 15: '副会长', 10: '护法', 5: '护法', 0: '帮众' };
/** Most members online that are listed by themselves. */
const MOST_ONLINE = 10;
/**
 * Values of type in the relation records. An entry of another type lands in neither unionWarList
 * nor unionAllianceList.
 */
const [WAR, ALLIANCE] = [1, 2];
/** Strongholds have it among the functions of their NPC. */
const FLAG = 'qizhi';
/**
 * The index is the level: 0 lets the whole guild call, 1 and 2 ask for higher posts. getZJLDesc
 * falls back to the first for a level beyond the list.
 */
const CALLERS = ['所有成员可使用', '护法以上可使用', '副会长以上可使用'];

/** The player's guild, its members, and the other guilds. */
export class UnionData extends GuildWorks implements UnionContract {
    static readonly UNION_HZ = UnionConst.UNION_HZ;
    static readonly UNION_FHZ = UnionConst.UNION_FHZ;
    static readonly UNION_ZL = UnionConst.UNION_ZL;
    static readonly UNION_HF = UnionConst.UNION_HF;
    static readonly UNION_CY = UnionConst.UNION_CY;
    /** The setting of how applicants are taken in. */
    static readonly UnionSettingAuto = UnionConst.UnionSettingAuto;

    unionInfo: UnionContract['unionInfo'] = null;
    unionName = '';
    /** How many hold each post. */
    unionPosition: UnionContract['unionPosition'] = null;
    leftCoinDonateCount = 0;
    leftItemDonateCount = 0;
    contribution = 0;
    contributionHistory = 0;
    /** What has happened, the newest first. */
    unionLogList: UnionContract['unionLogList'] = [];
    /**
     * Keyed by settingType, so a later setting replaces only the one of its own type.
     */
    unionSettingDic: Dict<GuildSetting> = {};
    /** How a guild that the player founds takes in members. */
    doReqSetInfo: [autoAccept: number, minLevel: number] = [1, 1];
    /** Until then nobody takes the player in, in seconds of the server. */
    joinCd = 0;
    extend = 0;
    unionMemberList: GuildMember[] = [];
    /**
     * Counts the player too and is not cut at MOST_ONLINE, so it can be well above the length of
     * unionMemberZxList.
     */
    onlineNum = 0;
    /** The first of those who are online, without the player. */
    unionMemberZxList: GuildMember[] = [];

    unionList: GuildSummary[] = [];
    unionApplyList: In<23012> = [];
    /** Guilds that want to be allies. */
    unionAffairApply: In<23122> = [];
    /** Guild -> until when the war, or the alliance, lasts. */
    unionWarList: Dict<{ time: Long }> = {};
    unionAllianceList: Dict<{ time: Long }> = {};
    kuaFuUnionList: In<23127> = [];
    /** Who has invited the player last. */
    beInvitedInfo: In<23057> | null = null;

    todayCount = 0;
    todayMoney = 0;
    /** What the player has given away today. */
    todaySendMoney = 0;
    /** The newest last. */
    unionRedPackList: Packet[] = [];
    unionRedPackRecordList: In<23040>['unionRedPackRecordBean'] = [];

    activePoint = 0;
    unionActiveInfo: In<23021>['infos'] = [];
    unionSkill: In<23077> = [];
    /** Thing -> where it lies in the guild's store. */
    storageItems: Dict<NonNullable<In<23062>[number]>> = {};
    storageLog: In<23070> = [];
    callInfo: In<23052> | null = null;
    unionOwnMapInfo: In<23115> | null = null;
    datiFood: In<23124> | null = null;
    closeActivityAvce = false;

    /** The kind of the list of guilds that came last. */
    private listType = 0;

    /**
     * Takes over a full record of the guild. The fields are filled first and the notifications
     * come at the end, so a listener finds the name, members and settings already in step with
     * each other.
     */
    updateUnionInfo(record: GuildInfo): void {
        const { unionInfo, memberInfo } = record;
        this.haveUnion = true;
        this.unionInfo = unionInfo;
        this.unionPosition = record.positionInfo;
        this.leftCoinDonateCount = record.leftCoinDonateCount;
        this.leftItemDonateCount = record.leftItemDonateCount;
        // Subtracting a from b puts the later time first: of 100 and 160, the entry of 160 leads.
        this.unionLogList = present(record.unionEventBean).sort((a, b) => b.recordTime - a.recordTime);
        this.unionLevel = unionInfo?.unionLevel ?? 0;
        this.unionJuYiExp = unionInfo?.juyiExp ?? 0;
        const name = unionInfo?.unionName ?? '';
        // Has to run before unionName is overwritten, since it compares old and new. With no name
        // held yet, as after joining, nothing is announced; going from one name to another is.
        if (this.unionName && this.unionName !== name) ncm.err(Lang.get('行会改名成功!'), getCol(TextStyle.good));
        this.unionName = name;
        this.contribution = record.contribution.toNumber();
        this.contributionHistory = record.contributionHistory.toNumber();
        gd.player.unionid = unionInfo?.unionId ?? null;
        gd.player.asuramid = record.allianceId;
        // Must come before forgetApplicants, which finds the player's own post in the list stored
        // here.
        this.listMembers(present(memberInfo));
        this.forgetApplicants();
        for (const setting of present(record.unionSetting)) this.unionSettingDic[setting.settingType] = setting;
        this.changeUnionName();
        this.sendNotif(Notif.guildInfoChanged);
        this.sendNotif(Notif.guildInfoApplied);
    }

    /**
     * Puts the state back to that of a player without a guild. Relations and alliance requests are
     * emptied through their setters, not by hand, so that the notifications belonging to them go
     * out as well.
     */
    clearUnionInfo(): void {
        this.haveUnion = false;
        this.unionInfo = null;
        this.unionLogList = [];
        this.unionLevel = this.unionJuYiExp = 0;
        this.unionName = '';
        gd.player.unionid = gd.player.asuramid = null;
        gd.angler.union_apply = gd.angler.union_zhenying = 0;
        // With an empty list onlineNum becomes 0 and getUnionPosition falls back to UNION_CY.
        this.listMembers([]);
        this.unionRedPackList = [];
        this.unionRedPackRecordList = [];
        this.sendNotif(Notif.guildRedPacketsArrived); // reminders call for those that were left
        this.setUnionRelation([]);
        this.setUnionAffairApply([]);
        this.sendNotif(Notif.guildAssistCallsChanged, false);
    }

    /** Writes the guild's name over the player's head. */
    changeUnionName(): void {
        const own = emIns.firstPlayer as Partial<Player> | undefined;
        own?.updateUnionName?.(this.unionName); // scenes have a player who is only data
    }

    updateUnionAnnounce(announcement: string): void {
        if (this.unionInfo) this.unionInfo.announcement = announcement;
        this.sendNotif(Notif.guildInfoChanged);
    }

    /**
     * The changed post may be the player's own, so applicants are looked at again after the write.
     * An id that is not in the list changes no post, but listeners are still told.
     */
    changeMemberPosition({ id, position }: In<23017>): void {
        const member = this.getRoleInfoByLong(id);
        if (member) member.position = position;
        this.forgetApplicants();
        this.sendNotif(Notif.guildInfoChanged);
    }

    changeUnionSettingInfo(record: GuildSetting): void {
        this.unionSettingDic[record.settingType] = record;
        this.sendNotif(Notif.guildApplicationsArrived);
    }

    /**
     * Long values are objects, so they are compared with equals; === would tell two equal ids
     * apart. Gives undefined for somebody who is not in the list.
     */
    getRoleInfoByLong(roleId: Long): GuildMember | undefined {
        return this.unionMemberList.find(({ id }) => id.equals(roleId));
    }

    /** The player's own post. */
    getUnionPosition(): number {
        // Without a guild, or before the members have come, the player isn't found and counts as
        // UNION_CY, so callers can compare the result without a check for undefined.
        return this.getRoleInfoByLong(gd.player.uid)?.position ?? UnionData.UNION_CY;
    }

    static getUnionPositionLang(position: number): string {
        return Lang.get(POSTS[position] ?? '');
    }

    getUnionPositionLang(position: number): string {
        return UnionData.getUnionPositionLang(position);
    }

    /** Who may call the whole guild. */
    getZJLDesc(level: number): string {
        return Lang.get(CALLERS[level] ?? CALLERS[0] ?? '');
    }

    updateUnionList({ unionInfo, type }: In<23003>): void {
        this.unionList = present(unionInfo);
        this.listType = type;
        this.sendNotif(Notif.guildListArrived, type);
    }

    /**
     * Changes the entries of unionList in place and skips guilds that are not in it. The list
     * keeps its kind, so listType goes out with the notification.
     */
    updateUnionListState(record: In<23002>): void {
        for (const { unionId, applyState } of present(record)) {
            const guild = this.unionList.find(one => one.unionId.equals(unionId));
            if (guild) guild.applyState = applyState;
        }
        this.sendNotif(Notif.guildListArrived, this.listType);
    }

    updateKuaFuUnionList(record: In<23127>): void {
        this.kuaFuUnionList = record;
    }

    changeUnionApplyList(record: In<23012>): void {
        this.unionApplyList = record;
        this.sendNotif(Notif.guildApplicationsArrived);
    }

    /** Somebody wants the player in his guild. */
    updateBeInvitedInfo(record: In<23057>): void {
        this.beInvitedInfo = record;
        const { roleName, unionName, unionId } = record;
        // The names are put into a rich text, so they are escaped; otherwise markup characters in
        // a name would be read as markup.
        const text = Lang.get('{0}邀请你加入行会“{1}”，是否同意？', escapeText(roleName), escapeText(unionName));
        // Only agreement sends a message; a refusal just ends the question. unionId is held by
        // this closure, so an invitation that comes later and replaces beInvitedInfo doesn't
        // change which guild this answer is for.
        const answered = new CallBack3((answer: number) => {
            if (late.AlertDialog.isAgreed(answer)) UnionModel.ins().send1(unionId);
        });
        late.AlertDialog.showAlert(text, '', [Lang.get('拒绝'), Lang.get('同意')], answered);
    }

    setUnionRelation(record: In<23125>): void {
        // Builds a new dictionary from the entries of one type. A guild with id 7 and type 2 gives
        // nothing for WAR and the key '7' for ALLIANCE. As both dictionaries are replaced whole, a
        // relation that is no longer in the record disappears.
        const until = (wanted: number): Dict<{ time: Long }> =>
            Object.fromEntries(
                present(record).flatMap(({ unionId, type, time }) =>
                    type === wanted ? [[unionId.toString(), { time }]] : [],
                ),
            );
        this.unionWarList = until(WAR);
        this.unionAllianceList = until(ALLIANCE);
        this.sendNotif(Notif.guildListArrived, this.listType);
    }

    setUnionAffairApply(record: In<23122>): void {
        this.unionAffairApply = record;
        this.sendNotif(Notif.allianceRequestsChanged);
    }

    setRedPackInfo(record: In<23040>): void {
        this.todayCount = record.todayCount;
        this.todayMoney = record.todayMoney;
        // This is what UnionRedPackDialog takes off the daily limit. It comes from
        // todayMoneyCount; todayMoney is a separate figure.
        this.todaySendMoney = record.todayMoneyCount;
        // Oldest first, which the packet window relies on when it takes the last entry as the
        // newest.
        this.unionRedPackList = present(record.unionRedPackBeanList).sort(this.toUpdateListSort);
        this.unionRedPackRecordList = record.unionRedPackRecordBean;
        this.sendNotif(Notif.guildRedPacketsArrived);
    }

    /**
     * Times 100 and 160 give -60, so 100 stays in front. It doesn't use this, so it can be handed
     * to sort as a bare function.
     */
    toUpdateListSort(a: Packet, b: Packet): number {
        return a.sendTime - b.sendTime;
    }

    changeUnionActiveInfo({ activePoint, infos }: In<23021>): void {
        this.activePoint = activePoint;
        this.unionActiveInfo = infos;
    }

    /** The player may donate as often as before again; the guild's next record says how often. */
    updateZeroUnionDonate(): void {
        this.juanxianData = {};
        this.sendNotif(Notif.guildDonationsChanged);
    }

    /**
     * Null leaves the skills known so far as they are.
     */
    setUnionSkillInfo(record: In<23077> | null): void {
        if (record) this.unionSkill = record;
    }

    /**
     * Puts the new record in place of the one with the same id, or adds it if there was none. It
     * goes to the end, so the position of a skill in the list means nothing. A null entry has no
     * id to match and stays.
     */
    updateUnionSkillInfo(record: In<23079>): void {
        const others = this.unionSkill.filter(skill => skill?.id !== record.id);
        this.unionSkill = [...others, record];
    }

    /**
     * A record of the whole store: what lay there before is dropped first, then updateStorage
     * files the items as kind 1.
     */
    setStorage(record: In<23062>): void {
        this.storageItems = {};
        this.updateStorage(1, record);
    }

    /**
     * Applies a change to the store. Kind 2 removes, and other kinds add or overwrite: lid 5 with
     * kind 2 deletes the key '5', with kind 1 it sets it. Removing a key that isn't there does
     * nothing.
     */
    updateStorage(kind: number, record: In<23064>): void {
        for (const item of present(record)) {
            if (kind === 2) delete this.storageItems[item.lid.toString()];
            else this.storageItems[item.lid.toString()] = item;
        }
    }

    /**
     * Null keeps the old log and tells nobody.
     */
    setStorageLog(record: In<23070> | null): void {
        if (!record) return;
        this.storageLog = record;
        this.sendNotif(Notif.guildStorageLogArrived);
    }

    GetCall(record: In<23052>): void {
        this.callInfo = record;
    }

    setUnionOwnMapInfo(record: In<23115>): void {
        this.unionOwnMapInfo = record;
    }

    updateDatiFood(record: In<23124>): void {
        this.datiFood = record;
    }

    /** Writes over the stronghold's flag whose it is. */
    updateDuoQiName(): void {
        const npcs = Object.values(emIns.getAllNpc()) as Npc[];
        // String lets includes work whether function is a text, a list or undefined. On a map
        // without such an NPC flag stays undefined and nothing is written.
        const flag = npcs.find(({ npcObject }) => String(npcObject.config.function).includes(FLAG));
        flag?.setDuoQiName(flag.npcObject.config.id);
    }

    /** They only call those who lead, and nobody else hears when they are gone. */
    private forgetApplicants(): void {
        if (this.getUnionPosition() < UnionData.UNION_FHZ) gd.angler.union_apply = 0;
    }

    /**
     * Sets the three member fields together so that they agree. An offlineTime of zero means
     * online. With 14 online, the player among them, onlineNum is 14 and unionMemberZxList holds
     * the first 10 of the other 13.
     */
    private listMembers(members: GuildMember[]): void {
        const online = members.filter(({ offlineTime }) => offlineTime.isZero());
        this.unionMemberList = members;
        this.onlineNum = online.length;
        this.unionMemberZxList = online.filter(({ id }) => !id.equals(gd.player.uid)).slice(0, MOST_ONLINE);
    }
}
