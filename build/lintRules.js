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

/** Chromium has them since 101 or later, which the types don't say. What stands after an object's name means something else elsewhere. */
const tooNew = new Set(
  (
    'toSorted toReversed toSpliced scrollend onscrollend checkVisibility showPopover moveBefore startViewTransition ' +
    'URL.canParse URL.parse AbortSignal.any AbortSignal.timeout'
  ).split(' '),
);
const inOldBrowsers = {
  create(context) {
    const check = (node, ...names) => {
      const name = names.find((one) => tooNew.has(one));
      if (name) context.report({ node, message: `The app runs from Chromium 100 on, which has no ${name} yet.` });
    };
    return {
      MemberExpression: (node) =>
        check(node, node.property.name, `${context.sourceCode.getText(node.object)}.${node.property.name}`),
      Literal: (node) => check(node, node.value),
      AssignmentExpression({ left }) {
        if (left.type === 'MemberExpression' && left.property.name === 'role')
          context.report({ node: left, message: "The app runs from Chromium 100 on: write setAttribute('role', …)." });
      },
    };
  },
};

export default { meta: { name: 'app' }, rules: { 'texts-when-shown': textsWhenShown, 'in-old-browsers': inOldBrowsers } };
