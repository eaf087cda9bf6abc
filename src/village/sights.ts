/** Pictures of the buildings that are the same for every leading house. */
export const sights = {
  shop: {
    day: require('#/images/village/running_shop.png'),
    night: require('#/images/village/running_shop-night.png'),
    snow: require('#/images/village/running_shop-snow.png'),
  },
  tower: {
    day: require('#/images/village/Battle-mode-tower.png'),
    night: require('#/images/village/Battle-mode-tower-night.png'),
    snow: require('#/images/village/Battle-mode-tower-snow.png'),
  },
  giftShop: {
    day: require('#/images/village/Gift-Shop.png'),
    night: require('#/images/village/Gift-Shop-night.png'),
    snow: require('#/images/village/Gift-Shop-snow.png'),
  },
  university: {
    day: require('#/images/village/University.png'),
    night: require('#/images/village/University-night.png'),
    snow: require('#/images/village/University-snow.png'),
  },
  track: {
    day: require('#/images/village/floor.png'),
    night: require('#/images/village/floor-night.png'),
    snow: require('#/images/village/floor-snow.png'),
  },
  townHall: {
    day: require('#/images/village/Town-Hall.png'),
    night: require('#/images/village/Town-Hall-night.png'),
    snow: require('#/images/village/Town-Hall-snow.png'),
  },
  stadium: {
    day: require('#/images/village/Battle-mode.png'),
    night: require('#/images/village/Battle-mode-night.png'),
    snow: require('#/images/village/Battle-mode-snow.png'),
  },
  board: {
    day: require('#/images/village/Brand-Compose-Feed-Brevola.png'),
    night: require('#/images/village/Brand-Compose-Feed-Brevola-night.png'),
    snow: require('#/images/village/Brand-Compose-Feed-Brevola-snow.png'),
  },
  balloon: {
    day: require('#/images/village/Company_Banner.png'),
    night: require('#/images/village/Company_Banner-night.png'),
    snow: require('#/images/village/Company_Banner-snow.png'),
  },
};
