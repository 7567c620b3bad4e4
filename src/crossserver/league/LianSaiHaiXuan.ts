/*
 * Shows the guilds of the league's audition: first the group around the player's guild, later
 * those that were promoted. Both lists come from gd.leaguebattleData, and a notification for
 * either one redraws the view. A guild that was knocked out sees a separate panel until the
 * promoted ones are known.
 */
import type { LeagueUnionBean } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { LeaguebattleModel } from '#net/messages/groups/LeaguebattleModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIBase } from '#ui/UIBase';
import { zoneNames } from './bracket';

const HELP = 2836;
const OUT = 3;

/** A guild in the audition. */
export class LianSaiHaiXuanRender extends skinned(ItemRendererBase<LeagueUnionBean>, 'LianSaiHaiXuanSkin.list_item') {
    protected override toInitDataBase(): void {
        // An entry without data is written as S.0 with an empty name.
        this.txt_host.text = `S.${this.data?.hostId ?? 0}`;
        this.txt_name.text = this.data?.unionName ?? '';
    }
}

/** The league's audition: against whom the own guild fights, and later who goes on. */
export class LianSaiHaiXuan extends skinned(UIBase, 'LianSaiHaiXuanSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = LianSaiHaiXuanRender;
        this.addHelp(this.btn_help, HELP);
        this.addAutoEventListener(() => LeaguebattleModel.ins().send9(), this.btn_go);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.leaguebattleData);
        LeaguebattleModel.ins().send7();
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.leagueAuditionArrived || id === Notif.leaguePromotionsArrived) this.redraw(this.updateInfo);
    }

    private updateInfo(): void {
        const { DFLSBattleInfo, haiXuanJinJiInfo } = gd.leaguebattleData;
        const { unionid } = gd.player;
        // Empty slots and guilds whose id is zero are left out; before the info arrives the list
        // is empty.
        const sides = DFLSBattleInfo?.unions.flatMap(guild => (guild && !guild.unionId.isZero() ? guild : [])) ?? [];
        // Stays without a guild when the player has none or when it is not among the sides.
        const own = unionid && sides.find(({ unionId }) => unionId.equals(unionid));
        const promoted = haiXuanJinJiInfo.flatMap(guild => guild ?? []);
        // Promoted guilds outweigh the knock-out: as soon as there are some, everyone sees their
        // list.
        const isOut = own?.taoTaiType === OUT && !promoted.length;
        const shown = promoted.length ? promoted : isOut ? [] : sides;
        this.list_item.items = shown;
        this.txt_head.text = promoted.length ? '晋级行会' : '参赛行会';
        this.grp_out.visible = isOut;
        // The empty notice and the knock-out panel never show together.
        this.grp_none.visible = !isOut && !shown.length;
        // saiQu counts from 1 and the names from 0, so zone 1 reads the name at index 0.
        this.txt_desc.text = own ? (zoneNames()[own.saiQu - 1] ?? '') : '';
    }
}
