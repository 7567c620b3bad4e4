import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { afterAll, beforeEach, expect, it } from 'vitest';
import { program } from '../programs';
import { compileSkins } from './compile';
import type { CompiledSkin } from './SkinCompiler';

const root = process.cwd();
mkdirSync('.cache', { recursive: true });
const folder = mkdtempSync('.cache/skins-');
beforeEach(() => {
    rmSync(folder, { recursive: true, force: true });
    mkdirSync(folder);
});
afterAll(() => rmSync(folder, { recursive: true, force: true }));

function compile(files: Record<string, string>, write: string | false = false): CompiledSkin[] {
    for (const [name, text] of Object.entries(files)) writeFileSync(path.join(folder, name), text);
    return compileSkins({ root, folders: [folder], write });
}

it.each([
    ['an unknown control', '<Skin>\n  <Lable/>\n</Skin>', '2:3: Lable is no control; did you mean Label?'],
    [
        'an unknown attribute',
        '<Skin>\n<Label\n  colour="#ffffff"/></Skin>',
        '3:3: <Label> has no attribute "colour"; did you mean "color"?',
    ],
    ['a wrong value', '<Skin><Label size="big"/></Skin>', '1:14: size="big" is not a number'],
    [
        'a value that is none of a few',
        '<Skin><Label align="middle"/></Skin>',
        '1:14: align="middle" is not one of left, center, right',
    ],
    ['an id used twice', '<Skin><Label id="a"/>\n<Image id="a"/></Skin>', '2:8: "a" is the name of another part'],
    [
        'an id that every view has',
        '<Skin><Label id="alpha"/></Skin>',
        /^1:14: "alpha" can't be a part: every \w+ has a member of that name$/,
    ],
    [
        'an option of another layout',
        '<Skin><Group layout="vertical" columns="2"/></Skin>',
        '1:32: a vertical layout has no "columns"',
    ],
    [
        'a row that nobody can pull along',
        '<Skin><Scroller><List layout="horizontal"/></Scroller></Skin>',
        '1:7: a row in a <Scroller> is cut off without policyX="auto"',
    ],
    [
        'an unknown state',
        '<Skin states="up"><Label alpha.down="1"/></Skin>',
        '1:26: <Label> has no attribute "alpha.down"',
    ],
    ['an unknown style', '<Skin><Label style="huge"/></Skin>', '1:14: <Label> has no style "huge"'],
    ['a wrong end', '<Skin>\n<Group></Skin>', '2:10: </Skin> ends <Group>'],
    ['text', '<Skin>\n  hello</Skin>', '2:3: expected an element, found text'],
])('refuses %s', (_, text, message) => {
    const fault = (): string => {
        try {
            compile({ 'ShopSkin.xml': text });
        } catch (error) {
            return error instanceof Error ? error.message.replace(`${folder}/ShopSkin.xml:`, '') : '';
        }
        return 'nothing';
    };
    expect(fault()).toEqual(typeof message === 'string' ? message : expect.stringMatching(message));
});

it('names the faults of all files at once', () => {
    const fault = '<Skin><Lable/></Skin>';
    expect(() => compile({ 'ASkin.xml': fault, 'BSkin.xml': fault })).toThrow(/ASkin\.xml:1:7.*\n.*BSkin\.xml:1:7/);
});

it('puts styles and shared blocks in place', () => {
    const [skin] = compile({
        'ShopStyles.xml': '<Styles><Label style="price" size="18" color="#ffcc00"/></Styles>',
        'CountBox.xml': `<Block width="120" caption="">
            <Label text="{caption}" size="14"/>
            <Button id="{id}_add" source="btn_add"/>
        </Block>`,
        'ShopSkin.xml': `<Skin>
            <Label style="price" size="20"/>
            <Label style="249"/>
            <Button caption.style="price"/>
            <CountBox id="buy" caption="数量" x="5"><Image source="coin"/></CountBox>
        </Skin>`,
    });
    expect(skin?.tree.children).toEqual([
        { tag: 'Label', set: { size: 20, color: 0xffcc00 } },
        { tag: 'Label', set: { style: '249' } },
        { tag: 'Button', set: { 'caption.size': 18, 'caption.color': 0xffcc00 } },
        {
            tag: 'Group',
            id: 'buy',
            set: { width: 120, x: 5 },
            children: [
                { tag: 'Label', set: { text: '数量', size: 14 } },
                { tag: 'Button', id: 'buy_add', set: { source: 'btn_add' } },
                { tag: 'Image', set: { source: 'coin' } },
            ],
        },
    ]);
    expect([...(skin?.parts.keys() ?? [])]).toEqual(['buy', 'buy_add']);
});

it('puts what lies in a block where the block wants it', () => {
    const [skin] = compile({
        'Sheet.xml': '<Block><Rect/><Group><Content/></Group><Image/></Block>',
        'Pair.xml': `<Block>
            <Sheet x="1"><Content of="Now"/></Sheet>
            <Sheet x="2"><Content of="Next"/></Sheet>
        </Block>`,
        'ShopSkin.xml': `<Skin>
            <Pair><Button/><Next><Label id="b"/><Label id="c"/></Next><Now><Label id="a"/></Now></Pair>
        </Skin>`,
    });
    const sheet = (x: number, ...ids: string[]): object => ({
        tag: 'Group',
        set: { x },
        children: [
            { tag: 'Rect' },
            { tag: 'Group', children: ids.map(id => ({ tag: 'Label', id })) },
            { tag: 'Image' },
        ],
    });
    const children = [sheet(1, 'a'), sheet(2, 'b', 'c'), { tag: 'Button' }];
    expect(skin?.tree.children).toEqual([{ tag: 'Group', children }]);
});

it('lets the skins of an earlier folder replace others', () => {
    const folders = [`${folder}/theme`, `${folder}/own`];
    for (const each of folders) {
        mkdirSync(each);
        writeFileSync(`${each}/ShopSkin.xml`, `<Skin width="${each.endsWith('theme') ? 2 : 1}"/>`);
    }
    const [skin] = compileSkins({ root, folders, write: false });
    expect(skin?.tree.set).toEqual({ width: 2 });
});

it('gives windows typed parts', () => {
    compile(
        {
            'ShopSkin.xml':
                '<Skin><Label id="txt_name"/><Button id="btn_ok"/><List id="rows"><Item><Image id="icon"/></Item></List></Skin>',
            'BareSkin.xml': '<Skin><Label id="txt_name"/></Skin>',
        },
        `${folder}/skins.d.ts`,
    );
    const lines = [
        "import type { Button } from '#kit/Button';",
        "import { ItemRenderer } from '#kit/lists/ItemRenderer';",
        "import { Component } from '#kit/skins/Component';",
        "import { needs, skinned } from '#kit/skins/skinned';",
        'abstract class ShopBase extends needs<{ btn_ok: Button }>()(Component) {}',
        "export class Row extends skinned(ItemRenderer<{ price: number }>, 'ShopSkin.rows') {",
        '    protected override dataChanged(): void { this.icon.x = this.data?.price ?? 0; }',
        '}',
        "export class Good extends skinned(ShopBase, 'ShopSkin') {",
        '    open(): void { this.btn_ok.label = this.txt_name.text; this.rows.itemRenderer = Row; }',
        '    wrong(): void { this.txt_nam; }',
        '}',
        "export class Bare extends skinned(ShopBase, 'BareSkin') {}",
        "export class Unknown extends skinned(Component, 'ShoppSkin') {}",
        'abstract class Titled extends Component { txt_name = 1; }',
        "export class Clash extends skinned(Titled, 'BareSkin') {}",
    ];
    writeFileSync(path.join(folder, 'windows.ts'), lines.join('\n'));
    writeFileSync(path.join(folder, 'tsconfig.json'), '{ "extends": "../../tsconfig.json", "include": ["*.ts"] }');
    const run = (): string => {
        try {
            return execFileSync(...program('tsc', '-p', folder, '--pretty', 'false'), { encoding: 'utf8' });
        } catch (error) {
            return error instanceof Error && 'stdout' in error ? String(error.stdout) : '';
        }
    };
    const faults = [...run().matchAll(/windows\.ts\((\d+),\d+\): error (TS2345|TS2551): (.*)/g)].map(
        ([, line, , text]) => `${line} ${text}`,
    );
    expect(faults).toEqual([
        expect.stringMatching(/^11 .*'txt_nam' does not exist.*Did you mean 'txt_name'/),
        expect.stringMatching(/^13 .*'the skin lacks': "btn_ok"/),
        expect.stringMatching(/^14 .*"ShoppSkin"' is not assignable/),
        expect.stringMatching(/^16 .*'the class has members of these names': "txt_name"/),
    ]);
});
