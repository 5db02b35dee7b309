import { useMemo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { links } from '@/platform/links';
import { KVDivider } from '../KVDivider';
import { KVText, type TextSize } from '../KVText';
import { RowView } from '../RowView';
import { useKVStyles } from '../scaling';
import { useKVTheme } from '../theme';
import { useResponsiveStyle } from '../useResponsiveStyle';
import { HtmlPicture } from './HtmlPicture';
import { HtmlTable } from './HtmlTable';
import { type Block, type Run, readHtml } from './readHtml';

export type HtmlBlocksProps = {
  source: string;
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

type Look = { color?: string; size?: TextSize };

const HEADINGS: Record<number, TextSize> = { 1: 'b3', 2: 'b3', 3: 'b4' };

/** Does nothing if no app takes the address, such as a phone number on a tablet. */
const open = (address: string) => links.open(address).catch(() => {});

function HtmlRun({ run, ...look }: Look & { run: Run }) {
  const { blue500 } = useKVTheme();
  const { text, bold, italic, underlined, struck, link } = run;
  const decorations = [(underlined || link) && 'underline', struck && 'line-through'].filter(Boolean).join(' ');
  return (
    <KVText
      {...look}
      weight={bold ? '700' : '400'}
      style={[
        italic && { fontStyle: 'italic' },
        !!decorations && { textDecorationLine: decorations as 'underline' },
        !!link && { color: blue500 },
      ]}
      {...(link && { accessibilityRole: 'link', onPress: () => open(link) })}
    >
      {text}
    </KVText>
  );
}

function HtmlBlock({ block, ...look }: Look & { block: Block }) {
  const { adjustScale, gray200 } = useResponsiveStyle();
  switch (block.type) {
    case 'text': {
      const size = block.heading ? (HEADINGS[block.heading] ?? look.size) : look.size;
      return (
        <KVText {...look} size={size} weight={block.heading ? '700' : '400'}>
          {block.runs.map((run, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a text never changes its order.
            <HtmlRun key={index} {...look} size={size} run={block.heading ? { ...run, bold: true } : run} />
          ))}
        </KVText>
      );
    }
    case 'list':
      return (
        <View style={{ gap: adjustScale(4) }}>
          {block.items.map((item, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a text never changes its order.
            <RowView key={index} alignItems="flex-start" gap={6}>
              <KVText {...look} weight="400" style={{ minWidth: adjustScale(block.startNumber ? 16 : 8) }}>
                {block.startNumber === undefined ? '•' : `${block.startNumber + index}.`}
              </KVText>
              <View style={{ flex: 1 }}>
                <HtmlBlockColumn blocks={item} {...look} gap={4} />
              </View>
            </RowView>
          ))}
        </View>
      );
    case 'table':
      return (
        <HtmlTable
          rows={block.rows}
          renderCell={(blocks) => <HtmlBlockColumn blocks={blocks} {...look} size="dt1" gap={4} />}
        />
      );
    case 'picture':
      return <HtmlPicture {...block} />;
    case 'line':
      return <KVDivider size={1} color={gray200} />;
  }
}

const HtmlBlockColumn = ({ blocks, gap, ...look }: Look & { blocks: Block[]; gap: number }) => {
  const { adjustScale } = useKVStyles();
  return (
    <View style={{ gap: adjustScale(gap) }}>
      {blocks.map((block, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a text never changes its order.
        <HtmlBlock key={index} {...look} block={block} />
      ))}
    </View>
  );
};

export default function HtmlBlocks({ source, color, containerStyle }: HtmlBlocksProps) {
  const { adjustScale } = useKVStyles();
  const blocks = useMemo(() => readHtml(source), [source]);
  return (
    <View style={[{ paddingVertical: adjustScale(8) }, containerStyle]}>
      <HtmlBlockColumn blocks={blocks} size="b5" color={color} gap={16} />
    </View>
  );
}
