import { RotationChart } from '../../ComponentLibrary';

/** The tab "会场" in the middle of the tab bar. */
export default () => <RotationChart />;
