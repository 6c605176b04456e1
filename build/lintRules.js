/** The body of a function runs when it is called, and a field gets its value with its object: both later than the file. */
const runsLater = ({ type, static: isStatic }) => /Function/.test(type) || (type === 'PropertyDefinition' && !isStatic);

/** A text that is read while its file is loaded stays in the language of that moment. */
const textsWhenShown = {
  create: (context) => ({
    MemberExpression(node) {
      if (!/^(S\.loaded|DvIntl\.currentResource)$/.test(context.sourceCode.getText(node))) return;
      for (let around = node; around; around = around.parent) if (runsLater(around)) return;
      context.report({ node, message: 'After a change of language this text would stay as it is: read it in a function.' });
    },
  }),
};

export default { meta: { name: 'app' }, rules: { 'texts-when-shown': textsWhenShown } };
