import { gd } from '#core/gd';
import { emIns, late, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { escapeText } from '#core/text/richText';
import { UIData } from '#core/UIData';
import type { In } from '../messages/catalogue';
import { GroupModel } from '../messages/groups/GroupModel';
import type { Takers } from './Takers';

/** Teams. */
export const GroupControl: Takers = {
    101008: data => {
        if (data.groupBean && !data.groupBean.groupId.isZero()) inTeam(data);
        else teamGone();
        late.GameSceneManager.Instance.curInstance?.updateFriends();
    },
    101011: data => gd.group.applyInforUpdate(data),
    101013: data => gd.group.nearTeamUpdate(data),
    101016: data => gd.group.invitationsUpdate(data),
    101018: players => {
        gd.group.nearPlayer = players;
        gd.group.sendNotif(Notif.playerListArrived, 1);
    },
    101020: players => {
        gd.group.myFriend = players;
        gd.group.sendNotif(Notif.playerListArrived, 2);
    },
    101022: players => {
        gd.group.unionMember = players;
        gd.group.sendNotif(Notif.playerListArrived, 3);
    },
    101024: data => {
        gd.group.updateOtherPlayerGroupid(data);
        gd.group.sendNotif(Notif.playerTeamChanged, data);
    },
    101026: data => {
        gd.group.setallteamMember(data);
        gd.group.sendNotif(Notif.teamPositionsArrived, data);
    },
};

/** Trade between two players. */
export const TradeControl: Takers = {
    104002: data => gd.trade.invitUpdate(data),
    104004: data => {
        gd.trade.tradeTargetUid = data.uid;
        gd.trade.tradeTargetName = data.name;
        uim.showOrHide(UIType.TradePop, new UIData(data));
        say(`${escapeText(data.name)}开始交易。`);
    },
    104007: data => {
        if (data.state >= TradeState.done && data.state <= TradeState.tooFar) tradeEnded(data.state);
        else {
            gd.trade.stateUpdate(data);
            if (data.state === TradeState.confirmed)
                say(data.uid.equals(gd.player.uid) ? '您已经确认交易。' : '对方已经确认交易。');
        }
    },
};

/** Friends. */
export const FriendControl: Takers = {
    100001: data => gd.friend.updateFriendList(data),
    100005: data => {
        gd.friend.changeFriendList(data);
        uim.hide(UIType.FriendPop_ss);
    },
};

/** The auction house. */
export const PaimaiControl: Takers = {
    103002: data => gd.paimai.takeProducts(data),
    103003: data => {
        gd.paimai.myPutonListData = Object.fromEntries(data.filter(product => product !== null).entries());
        gd.paimai.sendNotif(Notif.auctionRecordsChanged);
    },
    103004: data => {
        gd.paimai.dealRecordList = data;
        gd.paimai.sendNotif(Notif.auctionListsChanged); // the window of records hears this one
    },
    103005: data => {
        gd.paimai.costBackData = data;
        gd.paimai.sendNotif(Notif.auctionRefundChanged);
    },
    103006: data => {
        gd.paimai.paimaiUnionHit = data;
        gd.paimai.sendNotif(Notif.guildAuctionNotice);
    },
};

/** The tab of the social window that shows the team. */
const TEAM_TAB = 2;

function teamGone(): void {
    const { group } = gd;
    group.myTeam = null;
    group.teamMember = null;
    group.updateTeamIcon();
    if (group.applyInfor) {
        group.applyInfor = null;
        group.sendNotif(Notif.teamApplicationsCleared);
        group.sendNotif(Notif.teamApplicationsHint, false);
    }
    group.sendNotif(Notif.teamLeft);
}

/** Who joins through an invitation answers it; who starts a team sees it, but not who comes into the game with one. */
function inTeam(data: In<101008>): void {
    const { group } = gd;
    const isNew = !group.myTeam;
    group.myTeamUpdate(data);
    if (group.fromId) {
        GroupModel.ins().send14(group.fromId);
        group.fromId = null;
    } else if (isNew && emIns.firstPlayer) uim.offer(UIType.FriendPop, new UIData(null, TEAM_TAB));
}

const TradeState = { confirmed: 3, done: 4, cancelled: 5, tooFar: 6 } as const;
/** The kind of chat line that tells of a trade. */
const TRADE_LINE = 10;

const say = (content: string): void => gd.chat.onRecivedAnnouce2({ content, type: TRADE_LINE });

function tradeEnded(state: number): void {
    const { trade, bag } = gd;
    trade.tradeClose = true;
    uim.hide(UIType.TradePop);
    trade.tradeClose = false;
    trade.tradeState = {};
    trade.tradeTargetUid = null;
    bag.tradeItem = {};
    bag.myTradeItemByLid = {};
    const partner = escapeText(trade.tradeTargetName);
    trade.tradeTargetName = '';
    if (state !== TradeState.done) bag.sendNotif(Notif.tradeCancelled);
    if (state === TradeState.done) say('交易成功...');
    else say(state === TradeState.cancelled ? '交易取消!!!' : `与${partner}距离过远，无法进行交易!!!`);
}
