import { cm } from '#core/cm';
import { type RealmInfo, RealmPage } from './RealmPage';

/** A realm of the table `yijie`. `data`: its row. */
abstract class TableRealm extends RealmPage {
    protected abstract readonly figure: string;

    protected get realm(): RealmInfo {
        const { namebtn: title = '', tips = '', itemid = '', deliverid = 0 } = cm.yijie[Number(this.opd.data)] ?? {};
        return { title, tips, things: String(itemid), way: deliverid, figure: this.figure };
    }
}

/** The land of those who have risen. */
export class FeishengdaluPanel extends TableRealm {
    protected readonly figure = 'fig_strategist';
}

/** The land of chaos. */
export class HunDunZhiDiPanel extends TableRealm {
    protected readonly figure = 'fig_rebelGeneral';
}

/** The land of the earth's spirits. */
export class DiLingdaluPanel extends TableRealm {
    protected readonly figure = 'fig_whiteTiger';
}
