import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { I18nService } from '@app/core';
import {
  Chart,
  ChartConfiguration,
  Filler,
  LineElement,
  PointElement,
  RadarController,
  RadialLinearScale,
  Tooltip,
} from 'chart.js';
import { JobRoleCompetence } from './job-role.models';
import { toPercentage } from './to-percentage';

const LONGEST_LABEL = 15;

/** The user's skills as a web with a corner for each. Its page has the same in words. */
@Component({
  selector: 'orvel-skills-chart',
  template: '<canvas #canvas aria-hidden="true"></canvas>',
  styles: `
    :host {
      position: relative; /* the chart measures this box */
      display: block;
      height: 100%;
    }

    canvas {
      color: var(--orvel-color-brand-text);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SkillsChartComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly i18n = inject(I18nService);

  readonly competences = input.required<readonly JobRoleCompetence[]>();

  private readonly canvas = viewChild.required<ElementRef<HTMLCanvasElement>>('canvas');

  constructor() {
    Chart.register(Filler, LineElement, PointElement, RadarController, RadialLinearScale, Tooltip);
    afterRenderEffect((onCleanup) => {
      const chart = new Chart(this.canvas().nativeElement, this.describeChart());
      onCleanup(() => chart.destroy());
    });
  }

  private describeChart(): ChartConfiguration<'radar'> {
    // The package can't read variables, nor the colours that are made from others.
    const style = getComputedStyle(this.canvas().nativeElement);
    const { color, fontFamily } = getComputedStyle(this.host);
    const brand = ['r', 'g', 'b'].map((part) => style.getPropertyValue(`--orvel-color-brand-${part}`));
    const rem = parseFloat(getComputedStyle(document.documentElement).fontSize);
    const font = { family: fontFamily, size: 1.2 * rem };
    const lineColor = style.color;
    return {
      type: 'radar',
      data: {
        labels: this.competences().map(({ name }) => name),
        datasets: [
          {
            label: this.i18n.translate('job-role.your-skills'),
            data: this.competences().map(({ rating }) => rating),
            fill: true,
            backgroundColor: `rgba(${brand}, 0.24)`,
            borderColor: lineColor,
            pointBackgroundColor: lineColor,
            pointBorderColor: lineColor,
            pointHitRadius: 16, // for fingers
          },
        ],
      },
      options: {
        animation: false,
        maintainAspectRatio: false,
        scales: {
          r: {
            min: 0,
            max: 1,
            // Nobody sees the numbers, but to write them takes a slow phone 80 ms.
            ticks: { display: false, stepSize: 0.2, callback: () => '' },
            pointLabels: {
              color,
              font,
              callback: (label) => shorten(label, this.host.clientWidth / font.size),
            },
          },
        },
        plugins: {
          tooltip: {
            padding: 8,
            displayColors: false,
            titleFont: font,
            bodyFont: font,
            callbacks: {
              title: (points) => points.map(({ label }) => label).join('\n\n'),
              label: ({ chart, parsed }) =>
                (chart.tooltip?.dataPoints.length ?? 1) > 1 ? '' : toPercentage(parsed.r),
            },
          },
        },
      },
    };
  }
}

/** A narrow chart has less room beside the web. Its width is in letters' heights. */
function shorten(label: string, width: number): string {
  const longest = Math.max(3, Math.min(LONGEST_LABEL, Math.floor(0.9 * width - 9)));
  return label.length > longest ? `${label.slice(0, longest)}...` : label;
}
