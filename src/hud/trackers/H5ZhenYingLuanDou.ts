import { CampMelee } from './CampMelee';

/** What the melee of the camps is about. */
export class H5ZhenYingLuanDou extends CampMelee {
    protected readonly text = 2823;

    override myCreated(): void {
        super.myCreated();
        this.grp_ranks.visible = false;
    }
}
