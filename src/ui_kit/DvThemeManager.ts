interface DvCommonThemeConfig {
  primaryColor?: string;
  activeColor?: string;
  bgColor?: string;
  dividerColor?: string;
  textColor?: string;
  titleColor?: string;
  contentColor?: string;
  hintColor?: string;
}

/** The colours of all controls are variables with defaults in theme.css; an app with a look of its own registers other values. */
export const DvThemeManager = {
  register(config: DvCommonThemeConfig) {
    for (const [name, color] of Object.entries(config)) {
      document.documentElement.style.setProperty(`--${name.replace('Color', '')}`, color);
    }
  },
};
