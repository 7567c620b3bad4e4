import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { RankLine } from './RankLine';

const nameOf = (server: number, guild: string): string => `S${server}.${guild}`;

/** How the guilds of all servers stand in their fight for land. */
export class H5HomeDuoQiCtrl1 extends skinned(UIBase, 'H5HomeDuoQiSkin1') {
    private readonly own = new RankLine();

    override myCreated(): void {
        super.myCreated();
        this.list_render.itemRenderer = RankLine;
        this.grp_own.addChild(this.own);
        this.addAutoEventListener(() => uim.showOrHide(UIType.DuoQiJuDianDialog), this.img_judian);
        this.addAutoEventListener(() => uim.showOrHide(UIType.DuoQiYuLanPop), this.img_yulan);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.crossunionoccupy);
        this.showRanking();
    }

    override update(id: number): void {
        if (id === Notif.occupationStateChanged) this.redraw(this.showRanking);
    }

    private showRanking(): void {
        const info = gd.crossunionoccupy.crossunionoccupyInfo;
        if (!info) return;
        const { sid } = gd.player;
        const { unionName } = gd.union;
        const guilds = info.unionBean.filter(guild => guild !== null);
        const place = guilds.find(guild => guild.unionName === unionName && guild.sid === sid)?.rank ?? 0;
        this.list_render.items = guilds.map(guild => ({
            rank: guild.rank,
            score: guild.score,
            name: nameOf(guild.sid, guild.unionName),
        }));
        this.own.data = { rank: place, score: info.selfUnionScore, name: nameOf(sid, unionName) };
    }
}
