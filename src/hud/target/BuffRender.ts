import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { ResKind, ResUrl } from '#core/ResUrl';
import { Image } from '#kit/Image';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { MovieClip } from '#kit/MovieClip';
import { log } from '#platform/log';
import type { ShownBuff } from './ShownBuff';

const SIZE = 32;
/** For what is told in words only. */
const WITHOUT_ICON = 'icon_attribute_1';
/** The cover runs off in so many pictures, drawn for an icon of this size. */
const COVER = { path: 'resource/assets/eff/gameui/SkillCdEff', frames: 36, size: 54 };

/** The icon of a buff; while the buff itself has to rest, it is covered. */
export class BuffRender extends ItemRenderer<ShownBuff> {
    private readonly icon = this.addChild(new Image());
    private cover: MovieClip | null = null;

    constructor() {
        super();
        Object.assign(this.icon, { width: SIZE, height: SIZE });
    }

    protected override dataChanged(): void {
        const { operBuffId = 0, buffId = operBuffId, cdTime = 0 } = this.data ?? {};
        const row = cm.buff[buffId];
        if (!row && buffId) log.once(`buff ${buffId}`, `buffID找不到配置>>>>>>${buffId}`);
        const own = row?.icon ? ResUrl.url(row.icon, ResKind.skill) : '';
        this.icon.source = row ? own : WITHOUT_ICON;
        this.clearMc();
        const left = cdTime - DateUtil.serverNow() / 1000;
        if (left > 0) this.setmask(left);
    }

    private setmask(seconds: number): void {
        const scale = SIZE / COVER.size;
        this.cover = Object.assign(this.addChild(new MovieClip(COVER.path)), { scaleX: scale, scaleY: scale });
        this.cover.rate = COVER.frames / seconds;
        this.cover.play(1, () => this.clearMc());
    }

    private clearMc(): void {
        this.cover?.dispose();
        this.cover = null;
    }
}
