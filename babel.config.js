module.exports = (api) => ({
  // Jest runs CommonJS modules, where `import()` has to become a promise of `require()`.
  plugins: api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : [],
  presets: ['babel-preset-expo'],
});
