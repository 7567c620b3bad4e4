import { clock } from '#platform/clock';
import { TABLE_FILES, tableFile } from '#platform/content';
import { adapterFunction, host } from '#platform/host';
import { inflate } from '#platform/inflate';
import { loader } from '#platform/loader';
import { log } from '#platform/log';
import { CommonUtils } from '../CommonUtils';
import { cm, putTable } from '../cm';
import { gcm } from '../late';
import { init as initLogic } from '../logic/table';
import { ResKind, ResUrl } from '../ResUrl';
import { isMiniGame, js_gameVars } from '../settings';
import { Vars } from '../Vars';
import { insist } from './insist';
import { loadingView } from './LoadingView';
import { readMapPack } from './mapFiles';
import { isTable, readTable } from './readTable';
import { cutFile, readTableFrom, type TableFile } from './tableFile';

/** Says which content version the tables beside it have. */
const UNPACKED = 'unpacked.txt';
/** What `cm` has beside tables. */
const OTHERS = ['getMonsterConfig', 'mapDatas'];
const HEX = '0123456789abcdef';

const version = (): string => (js_gameVars.noCache ? '' : (js_gameVars.cdn_version ?? ''));

/** Loads the tables at the start, and again when the server has new ones. */
export class ConfigManager {
    static readonly Instance = new ConfigManager();
    /** Styles whose colour is shifted already: a file that can't be loaded again leaves the old ones. */
    private readonly shifted = new WeakSet<object>();

    /** Asks for all tables at once, without waiting for them; mini-game hosts have theirs. */
    request(): Promise<TableFile | null>[] {
        return Array.from({ length: isMiniGame() ? 0 : TABLE_FILES }, (_, file) => this.read(this.getUR2(file)));
    }

    /** Loads the map pack, then the tables: `files`, in their order. */
    async initConfigItems(files = this.request()): Promise<void> {
        cm.mapDatas = await insist(() => this.readMapPack());
        loadingView().setText('读取配置文件...');
        if (isMiniGame()) await this.wxUnzipCfgZip();
        for (const [at, file] of files.entries())
            this.take((await file) ?? (await insist(() => this.read(this.getUR2(at)))));
        this.onInited();
    }

    /** The server has new tables: `serverVersion` is theirs. The game goes on while they arrive. */
    async onloadCfgAgain(serverVersion: string | number): Promise<void> {
        js_gameVars.timestampVer = `?v=${serverVersion}`;
        for (let file = 0; file < TABLE_FILES; file++) {
            const address = this.getUR2(file);
            const tables = await this.read(address);
            if (!tables) continue; // the old ones go on
            this.take(tables);
            log.info(`再次加载${address} ok`);
        }
        initLogic();
        this.parseComposeDic();
    }

    /** Puts one table in place of the old one. A key that is no table is kept as it stands, unless it is an operation. */
    parseCfg(name: string, value: unknown): void {
        this.put(name, () => (isTable(name) ? readTable(name, value) : value));
    }

    /**
     * Shifts the last digit of each style's colour a little, by the last digit of the player's address: pictures of the
     * game can be told apart.
     */
    parseComposeDic(): void {
        Vars.userIp ||= '5';
        const digit = Number(Vars.userIp.slice(-1)) || 0;
        const shift = digit > 5 ? digit - 5 : digit;
        for (const style of Object.values(cm.textstyle)) {
            if (this.shifted.has(style)) continue;
            this.shifted.add(style);
            const at = HEX.indexOf(style.textColor.charAt(5));
            if (style.textColor.length >= 6 && at >= 0)
                style.textColor = style.textColor.slice(0, 5) + HEX.charAt(Math.min(15, at + shift));
        }
    }

    /** The address of a table file. */
    getUR2(file: number): string {
        return tableFile(file, version(), js_gameVars.timestampVer);
    }

    private onInited(): void {
        initLogic();
        this.parseComposeDic();
        CommonUtils.setGlobalConfigValue();
    }

    private async read(address: string): Promise<TableFile | null> {
        const file = await loader.fetch(address, cutFile);
        if (!file) log.warn(`The tables of ${address} are missing`);
        return file;
    }

    private take(tables: TableFile): void {
        for (const [name, json] of tables) this.put(name, () => readTableFrom(name, json));
    }

    private put(name: string, read: () => unknown): void {
        if (OTHERS.includes(name)) log.warn(`${name} is no name for a table`);
        else putTable(name, read);
    }

    private async readMapPack(): Promise<Record<number, Uint8Array> | null> {
        const view = loadingView();
        const packed = await loader.bytes(ResUrl.url(`map${version()}`, ResKind.mapPack));
        if (!packed) return null;
        view.setText('解压地图文件...');
        view.setProgress(1, 10);
        try {
            const bytes = inflate(packed);
            log.info(`解压后的地图文件大小为${bytes.length}字节`);
            view.setText('读取地图文件...');
            view.setProgress(2, 10);
            return readMapPack(bytes);
        } catch (error) {
            log.error(error);
            return null;
        }
    }

    /** Mini-game hosts get the tables in one archive, which lies in the host's own folder until it is unpacked. */
    private async wxUnzipCfgZip(): Promise<void> {
        const { zipFilePath, targetPath, wxVersionTxt, cdn_version = '' } = js_gameVars;
        const { files } = host;
        const target = `${files.root}/${targetPath}`;
        const archives = `${files.root}/${zipFilePath}`;
        const archive = `${archives}/${cdn_version}.zip`;
        const mark = `${target}/${UNPACKED}`;
        try {
            files.makeFolder(target);
        } catch {
            log.warn(`mkdirsSync ${targetPath}error!`);
        }
        const isUnpacked = files.exists(mark) && files.readText(mark) === cdn_version; // since an earlier start
        if (!isUnpacked || files.exists(archive)) await insist(() => this.unzip(archive, target));
        try {
            if (typeof wxVersionTxt === 'string') {
                files.write(`${files.root}/version.txt`, wxVersionTxt);
                log.info('writeSync new version info success!');
            }
            files.write(mark, cdn_version);
            if (files.exists(archives)) files.remove(archives);
        } catch {
            log.warn('unzip end writeSync version.txt or remove zipFilePath error!');
        }
        this.wxReadCfgJSONFile(target);
    }

    /** An archive that is missing or damaged is fetched anew, while the player is asked to try again. */
    private async unzip(archive: string, target: string): Promise<true | null> {
        log.info('start unzip...');
        const startTime = clock.now;
        try {
            await host.files.unzip(archive, target);
            log.info(`unzip success 耗时:${(clock.now - startTime) / 1000}`);
            return true;
        } catch {
            log.warn('unzip fail!');
            adapterFunction('downLoadCfgZip')?.('', '');
            return null;
        }
    }

    private wxReadCfgJSONFile(target: string): void {
        loadingView().setProgress(8, 10);
        log.info('start parse json config...');
        const startTime = clock.now;
        for (let file = 0; file < (js_gameVars.cfgTotalCount ?? 0); file++) {
            const address = `${target}/${file}config.json`;
            try {
                const tables = JSON.parse(host.files.readText(address)) as object;
                for (const [name, value] of Object.entries(tables)) this.parseCfg(name, value);
            } catch (error) {
                log.error(`${address}: ${error}`);
            }
        }
        log.info(`parse end use time: ${(clock.now - startTime) / 1000}`);
        loadingView().setProgress(10, 10);
        gcm.triggerGC();
    }
}
