import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '../PopUpBase';
import { TargetList } from './TargetList';
import { countTargets } from './targets';

const CROWD = 3;

/** The same list inside the tracker at the right of the screen. */
export class KillRoleListAlert extends skinned(PopUpBase, 'KillRoleListAlertSkin') {
    private targets: TargetList | null = null;

    override myCreated(): void {
        super.myCreated();
        this.targets = new TargetList(this, this.list, this.txt_none, () => this.updateAllNum());
    }

    /** Lists the other players in view. */
    showRoleInfo(): void {
        this.targets?.follow(false);
    }

    showMonsterInfo(): void {
        this.targets?.follow(true);
    }

    updateAllNum(): void {
        const count = countTargets();
        this.grp_all.visible = count >= CROWD;
        this.txt_all.text = Lang.get('附近目标：{0}', count);
    }
}
