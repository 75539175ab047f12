/** Whether tests run: views that would animate for ever stay still then. */
export const underTestHarness = import.meta.env.MODE === 'test'
