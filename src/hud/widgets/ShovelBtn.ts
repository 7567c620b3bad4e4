import { DateUtil } from '#core/DateUtil';
import { Lang } from '#core/Lang';
import { Label } from '#kit/Label';
import { Holdings } from '#ui/life/Holdings';

/** What the dig button says: ready, digging, or how long it rests. */
export class ShovelBtn extends Label {
    /** It rests. */
    cding = false;
    private readonly holdings = new Holdings();

    constructor() {
        super();
        Object.assign(this, { size: 18, stroke: 2, horizontalCenter: 0, top: -22, wrap: false });
        this.onDispose(() => this.holdings.release());
    }

    setState(state: 'ready' | 'digging'): void {
        this.holdings.release();
        this.cding = false;
        this.text = Lang.get(state === 'ready' ? '可挖掘' : '挖掘中');
    }

    setCD(seconds: number): void {
        this.holdings.release();
        this.cding = true;
        this.holdings.countDown(
            DateUtil.serverNow() / 1000 + seconds,
            left => {
                this.text = `${left}`;
            },
            () => this.setState('ready'),
        );
    }
}
