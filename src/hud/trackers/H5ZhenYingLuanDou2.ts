/*
 * Turns two labels into underlined links to one and the same ranking dialog. The kind carried in
 * `UIData` decides whether it ranks guilds or persons.
 */
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { KillType } from '../rankings/rankings';
import { CampMelee } from './CampMelee';

/** The rankings of the melee: guilds, and those who have felled most. */
export class H5ZhenYingLuanDou2 extends CampMelee {
    protected readonly text = 2824;

    override myCreated(): void {
        super.myCreated();
        // If the dialog is open with the other kind, `show` switches it over, where a toggle would
        // close it. If it is closed, or already has this kind, the link works as a toggle.
        const open = (kind: number) => (): void => {
            const other = uim.getUI(UIType.RankCommonDialog);
            if (other && other.opd.data !== kind) uim.show(UIType.RankCommonDialog, new UIData(kind));
            else uim.showOrHide(UIType.RankCommonDialog, new UIData(kind));
        };
        this.label_hangHui.runs = [{ text: Lang.get('行会排名'), underline: true }];
        this.label_kill.runs = [{ text: Lang.get('杀人排名'), underline: true }];
        this.addAutoEventListener(open(KillType.zhenYingLuanDouUnion), this.label_hangHui);
        this.addAutoEventListener(open(KillType.zhenYingLuanDouPerson), this.label_kill);
    }
}
