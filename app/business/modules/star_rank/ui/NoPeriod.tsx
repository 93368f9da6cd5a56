import styles from './NoPeriod.module.css'

export const NoPeriod = () => <p className={styles.text}>活动即将开始，敬请期待哟！</p>
