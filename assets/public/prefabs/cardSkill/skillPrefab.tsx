import { SkillIcon } from '@kit';

export default <SkillIcon />;
