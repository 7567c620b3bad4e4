/** What the server says, as the contracts name it. */

export type { In } from '#net/messages/catalogue';
export type { ActivityGoalBean, RankFigureBean } from '#net/messages/groups/ActivityModel';
export type { CoinEntry, SpecialItem } from '#net/messages/groups/BagModel';
export type { AuctionProduct } from '#net/messages/groups/BourseModel';
export type { ShownBuff } from '#net/messages/groups/BuffModel';
export type { ChatMessage, OtherPlayer, PrivateChatRole, ViewedEquip } from '#net/messages/groups/ChatModel';
export type { FakeVipGoalBean } from '#net/messages/groups/FakevipModel';
export type { FriendBean } from '#net/messages/groups/FriendModel';
export type { PlayerCard, TeamBean } from '#net/messages/groups/GroupModel';
export type {
    GodEquipHuntExtInfo,
    HuntItemBean,
    HuntRecordBean,
    SpecialCountBean,
} from '#net/messages/groups/HuntModel';
export type { ShiShenEquipBean } from '#net/messages/groups/KillgodModel';
export type { LeagueBattleBean } from '#net/messages/groups/LeaguebattleModel';
export type { LeagueDayBean, LeagueSignUnionBean } from '#net/messages/groups/LeaguebattlematchModel';
export type { MailBean } from '#net/messages/groups/MailModel';
export type { DropBean, EntityBuff, GroundBuff, MonsterBean, NpcBean, PlayerBean } from '#net/messages/groups/MapModel';
export type { NestTeam } from '#net/messages/groups/NestModel';
export type { FieldBoss } from '#net/messages/groups/PlayModel';
export type { BoardRow } from '#net/messages/groups/RankModel';
export type { RoleBaseData, RoleSetting, ShortcutKey } from '#net/messages/groups/RoleModel';
export type { ShenXiaoEquipBean } from '#net/messages/groups/ShenzhuModel';
export type { ShobakRoleBean } from '#net/messages/groups/ShobakModel';
export type { SkillBean } from '#net/messages/groups/SkillModel';
export type { StoreBuyRecord } from '#net/messages/groups/StoreModel';
export type { TaskDataBean } from '#net/messages/groups/TaskModel';
export type { TitleRecord } from '#net/messages/groups/TitleModel';
export type { AssistCall, GuildInfo, GuildMember, GuildSetting, GuildSummary } from '#net/messages/groups/UnionModel';
export type { Long } from '#net/messages/Long';
export type { BagItem } from '#net/messages/records/BagItem';
export type { BeastSkill } from '#net/messages/records/BeastSkill';
export type { BuffAdded } from '#net/messages/records/BuffAdded';
export type { ChongWuEquipItem } from '#net/messages/records/ChongWuEquipItem';
export type { EquipChange } from '#net/messages/records/EquipChange';
export type { EquipItemBean } from '#net/messages/records/EquipItemBean';
export type { FromBean } from '#net/messages/records/FromBean';
export type { ItemCountBean } from '#net/messages/records/ItemCountBean';
export type { JiPinBean } from '#net/messages/records/JiPinBean';
export type { KeyValueBean } from '#net/messages/records/KeyValueBean';
export type { LeagueUnionBean } from '#net/messages/records/LeagueUnionBean';
export type { LeagueUnionRankBean } from '#net/messages/records/LeagueUnionRankBean';
export type { LingGenLineBean } from '#net/messages/records/LingGenLineBean';
export type { LingGenXiLianBean } from '#net/messages/records/LingGenXiLianBean';
export type { PlatformBadge } from '#net/messages/records/PlatformBadge';
export type { StonePage } from '#net/messages/records/StonePage';
export type { StoneSlot } from '#net/messages/records/StoneSlot';
export type { WornEquip } from '#net/messages/records/WornEquip';
