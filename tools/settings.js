// Every setting of AppConfig can be changed here, before the game starts.
globalThis.lumoSetup = (AppConfig) => {
  // AppConfig.SERVER_CONFIG = 'https://platform.example.org/';
  // A platform at another address gets no cookies. What is added here to each login tells it who a guest is:
  // try {
  //   localStorage.guest ??= Array.from(crypto.getRandomValues(new Uint8Array(16)), (n) => (n + 256).toString(16).slice(1)).join('');
  //   AppConfig.HTTP_QUERY = '&token=' + localStorage.guest;
  // } catch {} // A browser that may keep nothing brings a new guest each time.
  // AppConfig.System = 'iOS'; // or 'Android': where the rules of its store hold for what is sold
  // AppConfig.DefaultLanguage = 3; // English, until the player chooses; 1 is Chinese
};
