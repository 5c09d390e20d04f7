// All rows of events' panels: panels of other folders take them from the pool by the names of their classes.
import './ActBaseItem2';
import './ActBaseItem4';
import './ActBaseItem5';
import './ActBaseItem7';
import './ActBaseItem8';
import './ActBaseItem14';
import './ActBaseItem16';
import './boxRows';
import './bossRows';
import './ChangeBox2222';
import './goalRows';
import './levelRows';
import './TimeActRechargeItem';
