import { workPicker } from './workPicker';

export default workPicker('song');
