/*
 * Lays out the banner and the service tiles of the discovery page. Two parts depend on
 * FindController: the shop while isTestMode holds, and raw materials once the server has named
 * them. The controller reads both again when the user returns to the page, as far as place,
 * language or mode may have changed. The other tiles lead straight to their routes.
 */
import banner from 'assets/images/common/discoveryBanner.svg';
import maintenance from 'assets/images/common/maintenanceTile.svg';
import shop from 'assets/images/common/shop.svg';
import rawMaterial from 'assets/images/common/tradingTile.svg';
import tutorials from 'assets/images/common/tutorialTile.svg';
import afterSales from 'assets/images/partner/serviceTile.svg';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { goFreeMaintenancePage, goRawMaterialPage, goRepairPage, goUseTutorialPage } from '@/router/ServiceRoute';
import { FindController } from './FindController';
import style from './FindPage.module.css';

interface ServiceProps {
  title: string;
  text: string;
  icon: string;
  /**
   * Typed without a result: whatever a route function returns is ignored here.
   */
  onTap: () => void;
}

/**
 * The icon has an empty alt, since title and text already say what the tile is; the banner has no
 * text and therefore carries an aria-label.
 */
const Service = ({ title, text, icon, onTap }: ServiceProps) => (
  <DvInkWell guarded class={style.card} onTap={onTap}>
    <span class={style.text}>
      <b class={style.title}>{title}</b>
      <span class={style.description}>{text}</span>
    </span>
    <img src={icon} alt="" />
  </DvInkWell>
);

/** The services around the app. */
export const FindPage = page(FindController, ({ controller }) => {
  // sellsRawMaterial is false during each load and after a failed one, so the tile appears only
  // after an answer with 'material_trade'.
  const { isTestMode, sellsRawMaterial } = controller;
  // Read while rendering and not when the module loads, because the texts depend on the language
  // loaded by then.
  const texts = S.loaded;
  return (
    <div class={style.page}>
      <DvInkWell guarded class={style.banner} aria-label="CloudSchool" onTap={() => controller.openSchool()}>
        <img src={banner} alt="" />
      </DvInkWell>
      {isTestMode && (
        <div class={`${style.card} ${style.shop}`}>
          <span class={style.text}>
            <b class={style.title}>{texts.industry_shop_label}</b>
            <span class={style.description}>{texts.industrial_supermarket_desc}</span>
          </span>
          <img src={shop} alt="" />
        </div>
      )}
      <div class={style.services}>
        <Service
          title={texts.repair_after_sales_service}
          text={texts.repair_after_sales_service_text}
          icon={afterSales}
          onTap={goRepairPage}
        />
        <Service title={texts.free_maintain} text={texts.free_maintain_info} icon={maintenance} onTap={goFreeMaintenancePage} />
        <Service title={texts.use_guide_text} text={texts.use_guide_info_text} icon={tutorials} onTap={goUseTutorialPage} />
        {sellsRawMaterial && (
          <Service
            title={texts.raw_material_text}
            text={texts.raw_material_info_text}
            icon={rawMaterial}
            onTap={goRawMaterialPage}
          />
        )}
      </div>
    </div>
  );
});
