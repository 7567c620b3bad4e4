import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '../ItemRendererBase';
import { wayOut } from '../leaveMap';
import { PopUpBase } from '../PopUpBase';
import { placeSign } from './placeSign';

/** It leaves by itself after so many seconds. */
const PATIENCE = 29;

interface Place {
    rank: number;
    name: string;
    hurt: number;
}

class UnionLzResultRender extends skinned(ItemRendererBase<Place>, 'RankRowSkin') {
    protected override toInitDataBase(): void {
        const { rank = 0, name = '', hurt = 0 } = this.data ?? {};
        this.img_rank.source = placeSign(rank);
        this.txt_rank.text = placeSign(rank) ? '' : rank;
        this.txt_name.text = name;
        this.txt_value.text = Html.numToWan3(hurt);
    }
}

/** How the fight against the lord of guilds has ended. `data`: the server's record. */
export class UnionLzResultDialog extends skinned(PopUpBase, 'UnionLzResultDialogSkin') {
    private leave = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.list_union.itemRenderer = this.list_player.itemRenderer = UnionLzResultRender;
        this.addAutoEventListener(this.quitOut, this.btn_leave, this.btn_close);
    }

    override refr(): void {
        super.refr();
        this.leave = wayOut();
        const { unionRankList, playerRankList } = this.opd.data as In<157005>;
        const guilds = unionRankList.flatMap(one => one ?? []);
        const players = playerRankList.flatMap(one => one ?? []);
        this.list_union.items = guilds.map(({ rank, unionName: name, totalHurt }) => placeOf(rank, name, totalHurt));
        this.list_player.items = players.map(({ rank, roleName: name, totalHurt }) => placeOf(rank, name, totalHurt));
        const { unionInfo } = gd.union;
        const guild = guilds.find(({ unionId }) => unionInfo && unionId.equals(unionInfo.unionId));
        const own = players.find(({ rId }) => rId.equals(gd.player.uid));
        this.txt_union.text = `${Lang.get('我的行会排名：')}${guild?.rank ?? Lang.get('未上榜')}`;
        this.txt_player.text = `${Lang.get('我的排名：')}${own?.rank ?? Lang.get('未上榜')}`;
        let left = PATIENCE;
        const count = (): void => {
            this.txt_time.text = Lang.get('{0}秒后自动离开', left);
            if (left-- <= 0) this.quitOut();
        };
        count();
        this.every(1000, count);
    }

    private quitOut(): void {
        this.closeUI();
        this.leave();
    }
}

const placeOf = (rank: number, name: string, hurt: { toNumber(): number }): Place => ({
    rank,
    name,
    hurt: hurt.toNumber(),
});
