import type { ProductEntity } from '@/entity/choose/ProductEntity';
import { StepTaskApi } from '@/network/api/StepTaskApi';
import { choose } from '@/page_kit/form/choose';
import type { AskingPage } from '@/page_kit/Questions';
import { customerRow, suggestCustomer } from '@/page_kit/task/customerRow';
import { materialRows } from '@/page_kit/task/materialRows';
import { piecesOf, piecesRow } from '@/page_kit/task/piecesRow';
import { S } from '@/resources/S';
import { choiceOf, select, type Choice, type Key, type SelectRow } from '@/ui_kit/DvForm/DvFormEntity';

interface Options {
  /** What the rows are sent as. */
  keys: { product: Key; quantity: string; route: string };
  material: Parameters<typeof materialRows>[1]['keys'];
  /** Offers only what is put together from other products. */
  isFilterBom?: boolean;
  /** It can be made without a route: the user then adds its steps himself. */
  canDoWithoutRoute?: boolean;
  /** Its steps are there: those of the route, or without one his own, which he is not to lose to a route that the server proposes. */
  hasSteps: () => boolean;
  /** Another product was chosen. */
  onProduct?: () => unknown;
  /** Another route was chosen, or none. */
  onRoute: (routeId: string | null) => unknown;
  onQuantity: () => unknown;
}

/** What is to be made, how many of it and on which route: the product fills in what the plant knows of it. */
export function plannedProduct(page: AskingPage, options: Options) {
  const { keys, material: materialKeys, isFilterBom, canDoWithoutRoute, hasSteps, onProduct, onRoute, onQuantity } = options;
  const t = S.loaded;
  const noRoute = canDoWithoutRoute ? { id: null, name: t.wu_label } : null;
  const productId = () => product.value?.id;
  let plannedId: string | null = null;
  let routeId: string | null = null;
  const hasOwnSteps = () => !routeId && hasSteps();

  const product: SelectRow<ProductEntity> = select<ProductEntity>(
    t.product_name,
    choose.product(() => ({ isFilterBom })),
    {
      key: keys.product,
      required: true,
      onChange: (chosen) => chosen && readProduct(chosen.id),
    },
  );
  const quantity = piecesRow(t.material_info_num, { key: keys.quantity, onChange: onQuantity });
  const route: SelectRow = select<Choice>(
    t.process_route,
    choose.route(() => ({ productId: productId(), isShowWu: canDoWithoutRoute })),
    {
      key: keys.route,
      required: true,
      missing: canDoWithoutRoute ? '' : undefined,
      value: noRoute,
      onChange: (chosen) => takeRoute(chosen),
      isUnsettled: () => !hasSteps(),
    },
  );
  const material = materialRows(page, { productId, pieces: () => piecesOf(quantity), keys: materialKeys });
  const made = () => ({ productId: productId() });
  const customer = customerRow(page, made);

  function takeRoute(chosen: Choice | null) {
    page.questions.drop(route);
    routeId = chosen?.id ?? null;
    route.value = routeId ? chosen : noRoute;
    onRoute(routeId);
  }
  function readProduct(id: string | null) {
    if (plannedId) takeRoute(null); // that of another product makes no sense for this one
    plannedId = id;
    onProduct?.();
    void material.read();
    material.readColor();
    void suggestCustomer(page, customer, made());
    void page.questions.ask(route, StepTaskApi.getTddocRouteList(id), ([only, ...others]) => {
      if (only && !others.length && !hasOwnSteps()) takeRoute(choiceOf(only.name, only.id));
      page.update();
    });
  }
  return {
    rows: { product, quantity, route, customer, ...material.rows },
    get routeId() {
      return routeId;
    },
    get productId() {
      return productId();
    },
    get pieces() {
      return piecesOf(quantity);
    },
  };
}
/** What its steps need to know of it. */
export type Planned = Pick<ReturnType<typeof plannedProduct>, 'routeId' | 'productId' | 'pieces'>;
