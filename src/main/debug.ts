import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { baseLayer } from '#core/MainLayer';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { GameObserverManager } from '#net/GameObserverManager';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { InBuffer } from '#net/messages/InBuffer';
import { wire } from '#net/messages/wire';
import { clock } from '#platform/clock';
import { frame } from '#platform/frame';
import { stage } from '#platform/stage';

/** Heartbeats, and the steps of everybody in sight, unless one asks for them. */
const [KEPT, LONGEST] = [400, 600];
const DULL = /^(→ 1009|← 1010|gd\.serv )/;
const PANEL =
    'position:fixed;right:0;top:0;bottom:0;width:420px;z-index:800;display:flex;flex-direction:column;background:#120809e8;color:#d8cfb8;font:11px monospace;user-select:text';
const OUTLINE =
    'position:fixed;z-index:799;pointer-events:none;border:1px solid #ff4fd8;background:#ff4fd822;color:#fff;font:11px monospace;text-shadow:0 0 2px #000,0 0 2px #000;white-space:nowrap';

const lines: string[] = [];
const list = document.createElement('pre');
const filter = document.createElement('input');
const outline = document.createElement('div');

/** Shows what comes and goes between server, models and windows, and what lies under the pointer. F2 hides it. */
export function openDebugPanel(): void {
    watchMessages();
    watchNotifications();
    const panel = document.createElement('div');
    panel.style.cssText = PANEL;
    outline.style.cssText = OUTLINE;
    list.style.cssText = 'flex:1;margin:0;padding:6px;overflow:auto;white-space:pre-wrap;word-break:break-all';
    filter.style.cssText =
        'margin:6px;padding:4px;background:#2a1a14;border:1px solid #a8843c;color:inherit;font:inherit';
    filter.placeholder = 'Only lines with … (a regular expression); F2 hides the panel';
    filter.oninput = write;
    panel.append(filter, list);
    document.body.append(panel, outline);
    addEventListener('keydown', ({ key }) => {
        if (key === 'F2') panel.hidden = outline.hidden = !panel.hidden;
        panel.style.display = panel.hidden ? 'none' : 'flex';
        outline.style.display = 'none';
    });
    frame.add('second', write);
    frame.add('draw', () => {
        if (!panel.hidden) showUnderPointer();
    });
}

function note(what: string, data?: unknown): void {
    const line = `${what} ${JSON.stringify(data, plain) ?? ''}`.slice(0, LONGEST);
    if (DULL.test(line)) return;
    lines.unshift(`${(clock.now / 1000).toFixed(2)} ${line}`);
    lines.length = Math.min(lines.length, KEPT);
}

/** Records are shown whole, everything that lives in the game by its class. */
function plain(_key: string, value: unknown): unknown {
    if (typeof value !== 'object' || value === null || Array.isArray(value)) return value;
    const { name } = value.constructor ?? Object;
    if (name === 'Long') return String(value);
    return name === 'Object' ? value : `<${name}>`;
}

function watchMessages(): void {
    const { send } = wire;
    wire.send = (id, bytes) => {
        note(`→ ${id}`, isRequest(id) ? decodeRequest(id, new InBuffer(bytes)) : bytes.length);
        send(id, bytes);
    };
    const { update } = GameObserverManager.prototype;
    GameObserverManager.prototype.update = function (id, data) {
        note(`← ${id}`, data);
        update.call(this, id, data);
    };
}

function watchNotifications(): void {
    const names = new Map(Object.entries(Notif).map(([name, id]) => [id as number, name]));
    const { sendNotif } = DataBase.prototype;
    DataBase.prototype.sendNotif = function (this: DataBase, ...args: Parameters<typeof sendNotif>) {
        const [alias = '?'] = Object.entries(gd).find(([, model]) => (model as unknown) === this) ?? [];
        note(`gd.${alias} ${names.get(args[0]) ?? args[0]}`, args[1]);
        return sendNotif.apply(this, args);
    } as typeof sendNotif;
}

function write(): void {
    const { value } = filter;
    let isWanted = (_line: string): boolean => true;
    try {
        const wanted = new RegExp(value, 'i');
        isWanted = line => wanted.test(line);
    } catch {
        isWanted = line => line.includes(value);
    }
    if (!getSelection()?.toString()) list.textContent = lines.filter(isWanted).join('\n');
}

function showUnderPointer(): void {
    const { x, y } = stage.pointer;
    const paths = under(baseLayer.popLayer, x, y);
    const [path] = (paths.length ? paths : under(baseLayer.mainLayer, x, y)).sort((a, b) => areaOf(a) - areaOf(b));
    const part = path?.[path.length - 1];
    outline.style.display = part ? 'block' : 'none';
    if (!path || !part) return;
    const corner = stage.toPage(part.toStage());
    const end = stage.toPage(part.toStage(part.width, part.height));
    const size = { left: corner.x, top: corner.y, width: end.x - corner.x, height: end.y - corner.y };
    for (const [side, length] of Object.entries(size)) outline.style.setProperty(side, `${length}px`);
    const { width, height } = part;
    outline.textContent = `${path.map(nameOf).join(' > ')}  ${Math.round(width)} x ${Math.round(height)}`;
}

/** All that lies under a point: each from the outermost control to the innermost. */
function under(control: Control, x: number, y: number): Control[][] {
    if (!control.visible || !control.isAt(x, y)) return [];
    const inner = control instanceof Group ? control.children.flatMap(child => under(child, x, y)) : [];
    return inner.length ? inner.map(path => [control, ...path]) : [[control]];
}

function areaOf(path: Control[]): number {
    const { width = 0, height = 0 } = path[path.length - 1] ?? {};
    return width * height;
}

function nameOf(control: Control): string {
    const owner = control.parent as Record<string, unknown> | null;
    const own = owner && Object.keys(owner).find(name => owner[name] === control);
    const type = Object.entries(UIType).find(([name]) => name === control.constructor.name)?.[1];
    return `${own ? `${own}: ` : ''}${control.constructor.name}${type === undefined ? '' : ` (${type})`}`;
}
