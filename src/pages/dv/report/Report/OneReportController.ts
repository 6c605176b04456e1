import { byRoute } from '@/page_kit/byRoute';
import type { ReportLine } from '../lines';
import { periodText, ReportController } from '../ReportController';
import { productionReports } from './productionReports';
import { type MakeReport, tabsOf } from './ReportKind';
import { upkeepReports } from './upkeepReports';

const kinds: Record<string, MakeReport> = { ...productionReports, ...upkeepReports };

/** One of the reports that differ in their questions alone. */
export class OneReportController extends ReportController {
  private readonly kind = byRoute(this.route, kinds)(this);
  readonly title = this.kind.title;
  override readonly filters = this.kind.filters ?? [];
  override readonly days = this.kind.days;
  override readonly order = this.kind.order;
  readonly hasRankings = Boolean(this.kind.rankings);

  protected override get tabs() {
    const titles = this.kind.tabs ?? this.kind.rankings;
    return titles ? tabsOf(titles) : super.tabs;
  }
  /** The figures above the rankings: those that came with the one that shows, or with another while it is read. */
  get headline() {
    if (!this.hasRankings) return undefined;
    const lists = [this.lists.shown!, ...this.tabs.map(({ id }) => id)].map((tab) => this.lists.get(tab));
    return lists.flatMap((list) => list?.rows[0] ?? []).find((line) => 'figures' in line);
  }
  override shows(line: ReportLine) {
    return !this.hasRankings || !('figures' in line);
  }
  override get foot() {
    return this.kind.foot?.(this.lists.shown!) ?? [];
  }

  protected async read(page: number, tab: string) {
    const { days, period = () => days && periodText(days) } = this.kind;
    const asked = period() ?? undefined;
    const response = await this.send(this.kind.ask(tab, page));
    const headline = response.data?.find((line) => 'figures' in line);
    if (headline) headline.period = asked;
    // The bars of a further page are drawn against the longest of the first.
    const first = page > 1 && this.lists.get(tab)?.rows.find((line) => 'bar' in line);
    for (const line of response.data ?? []) if (first && 'bar' in line) line.bar.most = first.bar.most;
    return response;
  }
}
