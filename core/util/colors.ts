// All colours of the app by name. The digits after a colour's name are its opacity in percent, except in GREY_WARM_1,
// ORANGE20, RED_20 and GREEN_30.

// White
export const WHITE = '#ffffff';
export const PALE_WHITE = '#fcfcfc';
export const WHITE_MILK = '#f6f6f6';
export const GREY_WHITE = '#fafafa';
export const PINK_WHITE = '#fff5f7';
export const WHITE20 = 'rgba(255, 255, 255, .2)';
export const WHITE30 = 'rgba(255, 255, 255, .3)';
export const WHITE50 = 'rgba(255, 255, 255, .5)';

// Black
export const BLACK = '#000000';
export const BLACK20 = 'rgba(0, 0, 0, .2)';
export const BLACK50 = 'rgba(0, 0, 0, .5)';
export const BLACK90 = 'rgba(0, 0, 0, .9)';

// Greys for text
export const GREY = '#434343';
export const GREY05 = 'rgba(67, 67, 67, .05)';
export const GREY20 = 'rgba(67, 67, 67, .2)';
export const GREY50 = 'rgba(67, 67, 67, .5)';
export const GREY80 = 'rgba(67, 67, 67, .8)';
export const GREY_WARM = '#8f8f8f';
export const GREY_WARM_1 = '#979797';
export const GREY_LABEL = 'rgb(88, 88, 88)';
export const GREY_DISABLE = 'rgb(109, 113, 116)';
export const GREY_PLACEHOLDER = '#B2B2B2';
export const GREY_DARK = 'rgb(21, 25, 50)';
export const GREY_DARK90 = 'rgba(21, 25, 50, .9)';
export const GREY_DARKER = '#2b2b2b';
export const GREY_STEEL = '#71797e';

// Slate greys
export const NAVY_DARK = '#212b36';
export const GUN_METAL = '#454f5b';
export const SHIP_GREY = '#637381';
export const SHIP_GREY_CALM = '#919eab';
export const PALE_LIGHT_BLUE_TWO = '#c4cdd5';
export const PALE_BLUE_TWO = '#dfe3e8';
export const PALE_BLUE = '#e4e6e7';
export const PALE_GREY = '#f4f6f8';
export const PALE_GREY_THREE = 'rgb(244, 246, 248)';
export const PALE_GREY_TWO = '#f9fafb';

// Light greys and silvers
export const GREY_CALM = 'rgb(233, 236, 236)';
export const GREY_CALM_SEMI = 'rgb(216, 216, 216)';
export const GREY_SEMI = 'rgba(216, 216, 216, .5)';
export const GREY_CALMER = '#eff1f1';
export const GREY_CHAT = 'rgb(246, 246, 246)';
export const GREY_BACKGROUND = '#f2f3f4';
export const GREY_BORDER = '#e0e3e6';
export const GREY_LIGHT = '#d9dcde';
export const SILVER = '#dddfe0';
export const SILVER_TWO = '#d0d4d9';
export const SILVER_CALM = '#e6eaed';
export const SILVER_CALMER = 'rgb(246, 247, 248)';
export const SILVER_WHITE = 'rgb(245, 249, 252)';
export const SILVER_GREY = '#c3c8cc';
export const SKELETON_COLOR = '#f4f4f4';
export const SKELETON_HIGHLIGHT = '#ffffff';

// Accent colours
export const REDDISH = '#ff651f';
export const REDDISH_LIGHT = '#fff0e9';
export const REDDISH_DISABLED = '#ff651f77';
export const ORANGE = '#fd451a';
export const ORANGE20 = 'rgb(255, 129, 71)';
export const ORANGE_BRIGHT = '#ff5608';
export const ORANGE_BRIGHT_DARK = '#d44c2b';
export const ORANGE_YELLOW = '#ffa62b';
export const TOMATO = 'rgb(229, 66, 43)';
export const ORANGE_TOMATO = 'rgb(229, 66, 43)';
export const TOMATO_CALM = 'rgb(251, 110, 82)';
export const TOMATO_CALM50 = 'rgba(251, 110, 82, 0.5)';
export const TOMATO_SEMI = 'rgb(242, 222, 218)';
export const PALE_SALMON = '#ffb999';
export const PALE_SALMON20 = 'rgba(255, 185, 153, 0.2)';
export const MELON = '#ff7855';
export const MELON_TWO = '#ff8f70';
export const MANGO = '#ffab2d';
export const MAIZE = '#f6d155';
export const MANILA = '#fff3b0';
export const PUMPKIN = '#f9c74f';
export const PUMPKIN_DARK = '#d99a1c';
export const PUMPKIN_LIGHT = '#fdf0cf';

// Pinks, purples and reds
export const PINK_RED = '#f70061';
export const PINK_RED_DARK = '#ca157a';
export const PINK_PURPLE = '#db19a9';
export const WARM_PINK = '#f9557f';
export const LIGHT_PINK = '#ffd9e5';
export const VERY_LIGHT_PINK_TWO = '#f8ecec';
export const PURPLE = '#6a37f7';
export const PURPLE_DARKER = '#3c1a8f';
export const PURPLE_DARKER_GRADIENT = '#57259f';
export const PURPLE_BLUE_DARKER = '#2c1f73';
export const WARM_PURPLE = 'rgb(113, 51, 154)';
export const WARM_PURPLE_LIGHT = '#b98ad4';
export const LIGHT_PURPLE = '#e9dffc';
export const LAVENDER_BLUE = '#8f8bf2';
export const IRIS = '#5d5bc4';
export const LIPSTICK = '#e0224e';
export const LIPSTICK_TWO = '#e12c53';
export const LIPSTICK_DARK = '#b3173b';
export const LIPSTICK_LIGHT = '#f6c6d1';
export const RED_GOOGLE = '#d1422b';
export const RED_20 = '#eb6e5c';
export const PURE_RED = '#ff0000';

// Blues
export const CLEAR_BLUE = '#3287ec';
export const BLUE_CHAT = '#3287ec';
export const BLUE_LIGHT = 'rgb(38, 128, 235)';
export const AZUL = 'rgb(38, 128, 235)';
export const BLUE_FACEBOOK = '#3b5998';
export const BLUE_LINK = '#1f6fd1';
export const BLUE_DARK = '#14284b';
export const BLUE_DARK_LIGHT = '#2c4a7c';
export const BLUE_DARK_PURPLE = '#2a2560';
export const BABY_BLUE = '#a8d3ff';
export const BRIGHT_LIGHT_BLUE = '#35c5f4';
export const SOFT_BLUE = '#6aa5ef';
export const SOFT_BLUE_TWO = '#5a9cf0';
export const ICE_BLUE = '#eaf4fd';
export const MARINE = '#053c6b';
export const MARINE_LIGHT = '#2a6a9e';
export const SAPPHIRE = '#1d3fa5';
export const DARK_INDIGO = '#120c3c';
export const DARK_SLATE_BLUE = '#1f3354';

// Greens
export const GREEN = '#3fae4a';
/** A green that is dark enough for readable text on white. */
export const GREEN_DARK = '#2b7d35';
export const GREEN_30 = 'rgb(80, 184, 60)';
export const GREEN_TOSCA = '#1fb8a6';
export const TEAL = '#00a896';
export const LIGHT_TEAL = '#c9efe9';

// Transparent
export const NO_COLOR = 'transparent';
export const TRANSPARENT = 'transparent';

/** The soft shadow below a header, from top to bottom. */
export const SHADOW_GRADIENT = ['rgba(0,0,0,.042)', 'rgba(0,0,0,.028)', 'rgba(0,0,0,.012)', 'rgba(0,0,0,0)'] as const;
export const SHADOW_GRADIENT_REVERSE = ['rgba(0,0,0,0)', 'rgba(0,0,0,.012)', 'rgba(0,0,0,.028)', 'rgba(0,0,0,.042)'] as const;

/** The brand's gradient, from left to right. */
export const BRAND_GRADIENT = [PINK_RED, ORANGE_BRIGHT] as const;

export const colors = {
  white: WHITE,
  orangeBright: ORANGE_BRIGHT,
  grey20: GREY20,
  grey50: GREY50,
  grey80: GREY80,
} as const;
