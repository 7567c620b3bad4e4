import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

type Fighter = NonNullable<In<144006>['playerInfoBeans'][number]>;

const TEAM = 5;
const [OURS, THEIRS] = [TextStyle.good, TextStyle.plain];

class Row extends skinned(ItemRenderer<Fighter>, 'H5Kf5v5CtrlSkin.list') {
    protected override dataChanged(): void {
        const { data } = this;
        this.txt_name.text = data ? (data.escape ? Lang.get('逃兵') : data.name) : '';
        this.txt_name.label.color = getCol(data?.team === gd.honourbattle.kf5v5MyTeam ? OURS : THEIRS);
        this.txt_kill.text = data?.score ?? '';
    }
}

/** Follows the battle for the strongholds: everybody's score, the own team first. */
export class H5Kf5v5Ctrl extends skinned(UIBase, 'H5Kf5v5CtrlSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = Row;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.honourbattle);
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.strongholdPlayersArrived) this.redraw(this.updateInfo);
    }

    /** The own team keeps five rows, however few it has. */
    private updateInfo(): void {
        const { kf5v5PanelData: panel, qzjdmayinfo: own } = gd.honourbattle;
        if (!panel || !own) return;
        const players = panel.playerInfoBeans.filter(player => player !== null);
        const ours: (Fighter | null)[] = players.filter(({ team }) => team === own.team);
        while (ours.length < TEAM) ours.push(null);
        this.list.items = [...ours, ...players.filter(({ team }) => team !== own.team)].slice(0, 2 * TEAM);
    }
}
