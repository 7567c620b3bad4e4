import type { EnterGameInstance, VersionStep } from '#front/login/EnterGameInstance';
import { isOn, js_gameVars } from '#front/settings';
import { ask } from '#front/shared/ask';
import { SceneBase, SceneManager } from '#front/start/SceneManager';
import type { IConnection } from '#net/connection/Connection';
import { clock, type Timer } from '#platform/clock';
import { Container } from '#platform/display';
import { host } from '#platform/host';
import { loader } from '#platform/loader';
import { log } from '#platform/log';
import { stage } from '#platform/stage';
import { isVersion, runScript, type ScriptList, scriptAddress } from './clientScript';
import { endFirstFiles, hurryFirstFiles } from './firstFiles';
import { sharedLoadingView } from './LoadingView';

/** The client's document class. */
interface ClientMain {
    setConnection(connection: IConnection): void;
}

/** Ms that the phone app has to say something about the version. */
const APP_ANSWERS = 30_000;

type Progress = (part: number) => void;
type Step = (progress: Progress) => Promise<void>;

/** Loads the client behind the bar and gives it the connection. */
export class LoadingScene extends SceneBase implements VersionStep {
    private readonly view = sharedLoadingView();
    private total = 0;
    private loaded = 0;
    private isLoaded = false;
    private hasFailed = false;
    private versionChecked = (): void => {};
    /** Runs until the phone app has said something. */
    private silence: Timer | null = null;

    /** `isIn`: whether the server awaits the client on the connection as it is now. `leave`: the client takes over. */
    constructor(
        private readonly entry: EnterGameInstance,
        private readonly isIn: () => boolean,
        private readonly leave: () => void,
    ) {
        super();
    }

    override show(): void {
        this.view.showsize = 0;
        SceneManager.place.addChild(this.view);
        this.view.showNotices();
        stage.isWaiting = () => this.view.isOnStage;
        hurryFirstFiles();
        void this.load();
    }

    override hide(): void {
        this.view.dispose();
    }

    override onResize(width: number, height: number): void {
        this.view.onResize(width, height);
    }

    /** The phone app's word on the client's version; `update`: it is being updated, and says how far. */
    checkVersion(update?: string): void {
        if (this.entry.isVersionOk || update) clock.cancel(this.silence);
        if (this.entry.isVersionOk) this.versionChecked();
        else if (update) this.view.setText(update);
    }

    /** Starts the client as soon as it is there and the server awaits it. */
    startGameLogic(): void {
        if (!this.isLoaded || !this.isIn()) return;
        this.isLoaded = false;
        this.hasFailed = true; // from here on only a new page helps
        try {
            this.handOver();
        } catch (error) {
            void this.failed(error);
        }
    }

    private handOver(): void {
        const { Main } = globalThis as { Main?: new () => ClientMain };
        if (!Main) throw new Error('The client has no Main');
        const main = new Main();
        this.entry.handler.rest();
        this.leave();
        const { version } = loader;
        main.setConnection(this.entry.connection);
        if (loader.version === version) endFirstFiles(); // a client of another version, with a loader of its own
        if (main instanceof Container) SceneManager.root?.view.addChild(main);
        SceneManager.changeScene(null);
        loader.removeRes('preload', 'later');
    }

    private async load(): Promise<void> {
        try {
            const steps = await this.steps();
            this.total = steps.length;
            for (; this.loaded < steps.length; this.loaded++) {
                this.tell(0);
                await steps[this.loaded]?.(part => this.tell(part));
            }
        } catch (error) {
            await this.failed(error);
            return;
        }
        this.view.showPregress(1, 1);
        this.isLoaded = true;
        this.startGameLogic();
    }

    /** Tries once more from here, then from the beginning: some browsers never ask again for a script that did not run. */
    private async failed(error: unknown): Promise<void> {
        log.error(error);
        await ask({ title: '网络连接', text: '游戏加载失败，请检查网络后重试', confirm: '重新加载' });
        if (this.hasFailed) host.reload();
        else void this.load();
        this.hasFailed = true;
    }

    private tell(part: number): void {
        this.view.showPregress(this.loaded + part, this.total);
    }

    private async steps(): Promise<Step[]> {
        if (isOn(js_gameVars.isWX)) return []; // it came with the host's package
        if (!isOn(js_gameVars.publish)) {
            const list = await loader.json<ScriptList>('manifest.json');
            if (!list?.game?.length) throw new Error('manifest.json names no script');
            return list.game.map(name => progress => this.run(name, progress));
        }
        js_gameVars.cdn_version ||= this.entry.mServerInfo?.cdn_version ?? '';
        const version = js_gameVars.cdn_version;
        if (!isVersion(version)) throw new Error('The content version is no version');
        return [
            () => this.versionOk(),
            progress => this.run(`main${version}.js`, progress),
            async () => {
                js_gameVars.allManifast = await loader.json(`allmanifest${version}.json`);
                if (!js_gameVars.allManifast) throw new Error('There is no resource manifest');
            },
        ];
    }

    private versionOk(): Promise<void> {
        return new Promise((resolve, reject) => {
            this.versionChecked = resolve;
            this.silence = clock.after(APP_ANSWERS, () => reject(new Error('The app says nothing about the version')));
            this.entry.checkVersion();
            this.checkVersion();
        });
    }

    private async run(name: string, progress: Progress): Promise<void> {
        const address = scriptAddress(name);
        if (!address) throw new Error('The client lies on a foreign server');
        await runScript(address, progress);
    }
}
