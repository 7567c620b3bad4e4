import { EnterGameInstance } from '#front/login/EnterGameInstance';
import { Qufu, qufu } from '#front/qufu';
import { type GameVars, js_gameVars } from '#front/settings';
import { startQFLogic } from '#front/start/entry';
import { FrontSteps } from '#front/start/FrontSteps';
import { SceneManager } from '#front/start/SceneManager';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { wire } from '#net/messages/wire';
import { clock } from '#platform/clock';
import { useHost } from '#platform/host';
import { webSockets } from '#platform/socket';
import { stage } from '#platform/stage';
import { GameServer } from '../../practice/game/GameServer';
import { SaveFile } from '../../practice/game/SaveFile';
import { sampleData } from '../../practice/sample';
import { practiceSockets } from '../../practice/sockets';
import { files } from './files';
import { openScreen } from './screen';

const SERVER = ['一区', 1, 2, 1234, 1, '100'];

/** A player's page: the real front on a real stage, and the practice server in the same process. */
export class TestFront {
    private static last: TestFront | null = null;
    /** Ids of the messages that the front sent, heartbeats aside. */
    readonly sent: number[] = [];
    /** Addresses of the sockets that it opened. */
    readonly sockets: string[] = [];
    /** What the player was asked in boxes that wait for an answer. */
    readonly asked: string[] = [];
    reloads = 0;
    private answer = (): void => {};
    private cut: (() => void) | null = null;
    private isDown = false;

    private constructor(
        readonly server: GameServer,
        private readonly screen: Awaited<ReturnType<typeof openScreen>>,
        private readonly steps: FrontSteps,
    ) {}

    /** Opens the page with these settings, besides those of a usual one. `list`: what the server list says besides. */
    static async open(settings: GameVars = {}, list: object = {}, server?: GameServer): Promise<TestFront> {
        TestFront.last?.close();
        for (const key of Object.keys(js_gameVars)) delete js_gameVars[key];
        Object.assign(js_gameVars, {
            qufuType: 2,
            qufuList: 'http://localhost/list/',
            APIlocation: 'http://localhost/recent?',
            platform: 1,
            qudao: 100,
            client: 1,
            username: 'tester1',
            token: 'tok-tester1',
            ...settings,
        });
        Object.assign(qufu, new Qufu());
        const known = { servers: [SERVER, ['二区', 2, 4, 1234, 2, '100']], refer: SERVER, domain: 'game', ...list };
        files.set('list/serverlist/1/serverlist_100.txt', JSON.stringify(known));
        if (!files.has('recent')) files.set('recent', '[]');
        Object.assign(document, { getElementById: () => null });
        const screen = await openScreen();
        EnterGameInstance.Instance = new EnterGameInstance();
        const game = server ?? new GameServer({ clock, data: await sampleData(), saves: new SaveFile(null) });
        const front = new TestFront(game, screen, new FrontSteps());
        TestFront.last = front;
        front.plug();
        useHost({
            dialog: ({ text }) => {
                front.asked.push(text);
                return new Promise(resolve => {
                    front.answer = () => resolve(true);
                });
            },
            reload: () => {
                front.reloads++;
            },
        });
        SceneManager.root = new Group();
        Object.assign(SceneManager.root, { width: stage.width, height: stage.height });
        stage.root.addChild(SceneManager.root.view);
        startQFLogic();
        await front.settle();
        return front;
    }

    /** Lets loads end and answers arrive. */
    async settle(ms = 200): Promise<void> {
        await this.screen.loaded();
        for (let turn = 0; turn < 10; turn++) {
            this.screen.frame(ms / 10);
            await new Promise(resolve => setImmediate(resolve));
        }
        await this.screen.loaded();
    }

    /** A second of the clock after the other. */
    async wait(seconds: number): Promise<void> {
        for (let second = 0; second < seconds; second++) {
            this.screen.frame(1000);
            await new Promise(resolve => setImmediate(resolve));
        }
    }

    tap(control: Control): Promise<void> {
        const { x, y } = control.toStage(control.width / 2, control.height / 2);
        return this.tapAt(x, y);
    }

    async tapAt(x: number, y: number): Promise<void> {
        this.screen.tap(x, y);
        await this.settle();
    }

    /** Presses the button of the last box. */
    async confirm(): Promise<void> {
        this.answer();
        await this.settle();
    }

    /** The network is gone, until `mend`. */
    async break(): Promise<void> {
        this.isDown = true;
        this.cut?.();
        await this.settle();
    }

    mend(): void {
        this.isDown = false;
    }

    private plug(): void {
        const sockets = practiceSockets(this.server);
        Object.assign(webSockets, {
            open: (address: string, handlers: Parameters<typeof webSockets.open>[1]) => {
                this.sockets.push(address);
                if (this.isDown) {
                    clock.after(0, () => handlers.failed());
                    return { send() {}, close() {} };
                }
                const socket = sockets.open(address, handlers);
                this.cut = () => {
                    this.cut = null;
                    socket.close();
                    handlers.closed();
                };
                return {
                    send: (bytes: Uint8Array<ArrayBuffer>) => {
                        const id = new DataView(bytes.buffer, bytes.byteOffset).getInt32(4);
                        if (id !== 1009) this.sent.push(id);
                        socket.send(bytes);
                    },
                    close: () => socket.close(),
                };
            },
        });
    }

    private close(): void {
        this.steps.login.end();
        EnterGameInstance.Instance.handler.rest();
        EnterGameInstance.Instance.connection.disconnect();
        SceneManager.changeScene(null);
        wire.send = () => {};
    }
}
