import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

const FIGHTERS = 6;
const [OURS, THEIRS] = [TextStyle.good, TextStyle.plain];
const TITLE = 2;

interface Line {
    fighter: NonNullable<In<126021>['duplicateInfoBean'][number]>;
    dan: string;
    isBearer: boolean;
}

class Fighter extends skinned(ItemRenderer<Line>, 'H5KuafuWzzbCtrlSkin.list') {
    protected override dataChanged(): void {
        const { data } = this;
        if (!data) return;
        const { camp, exist, roleName, KillCount } = data.fighter;
        this.txt_name.text = exist ? Lang.get('逃兵') : roleName;
        this.txt_name.label.color = getCol(camp === gd.honourbattle.myCamp ? OURS : THEIRS);
        this.txt_num.text = data.dan;
        this.txt_kill.text = KillCount;
        this.flag.visible = data.isBearer;
    }
}

/** Follows a battle on the ladder: who has felled how many, the own side first, and who carries the banner. */
export class H5KuafuWzzbCtrl extends skinned(UIBase, 'H5KuafuWzzbCtrlSkin') {
    /** Role -> the end of its rank's name. */
    private titles: Dict<string> | null = null;

    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = Fighter;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.honourbattle);
        this.setinfo();
    }

    override update(id: number): void {
        if (id === Notif.ladderBattleState) this.redraw(this.setinfo);
    }

    private setinfo(): void {
        const { wzzbFightInfo: fight, myCamp, otherPlayerInfo } = gd.honourbattle;
        if (!fight) return;
        this.titles ??= Object.fromEntries(
            otherPlayerInfo.flatMap(one =>
                one ? [[one.playerId.toString(), cm.pvpladderRank[one.dan]?.name.slice(-TITLE) ?? '']] : [],
            ),
        );
        const { titles } = this;
        const fighters = fight.duplicateInfoBean.filter(fighter => fighter !== null);
        this.list.items = fighters
            .sort((a, b) => Number(b.camp === myCamp) - Number(a.camp === myCamp))
            .slice(0, FIGHTERS)
            .map((fighter): Line => {
                const isBearer = fighter.rid.equals(fight.qiZhiRid);
                return { fighter, isBearer, dan: titles[fighter.rid.toString()] ?? '' };
            });
    }
}
