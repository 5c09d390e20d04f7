// The screens of the cup. Each is found by its class name, so all it needs is to be imported here.
import './CS_CrossInfoVo';
import './CrossServerPVPController';
import './CrossServerPVPMainView';
import './CrossServerPVPKnockoutView';
import './CrossServerStakeTips';
import './CrossServerMatchDetailView';
import './CrossServerMatchDetail2View';
import './CrossServerPVPMatchInfoView';
import './CrossServerPVPPrizeView';
import './CrossServerTournView';
