import { App } from '#core/App';
import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { PlatformCons } from '#data/enums';
import { Picture } from '#engine/Picture';
import { asTexture, resources } from '#engine/resources';
import { Tween } from '#engine/Tween';
import { JSUtil } from '#platform/JSUtil';
import { QudaoCons } from '#platform/QudaoCons';
import { ownArt } from './login/LoginView';

let isDue = true;

/** Two kinds of build show a picture before the login screen, once. One that can't be had is left out. */
export async function showSplash(): Promise<void> {
  if (!isDue) return;
  isDue = false;
  const { quDao } = GlobalData;
  const isMix = CommonConfig.platform === PlatformCons.MIX;
  if (!isMix && quDao !== QudaoCons.TARNEL_DORV_IOS) return;
  const texture = asTexture(
    await new Promise((done) => {
      if (isMix) resources.fetchUrl(`${CommonConfig.cdn_base_uri}resource/ui/loading/login_mix.jpg`, 'image', done);
      else resources.fetch(`login_${quDao}a_jpg`, done);
    }),
  );
  if (!texture) return;
  const stage = App.StageUtils.getStage();
  const picture = Object.assign(new Picture(), { source: texture, width: 640, height: 1400, alpha: 0 });
  picture.x = Math.floor((stage.width - 640) / 2);
  picture.y = Math.floor((stage.height - 1400) / 2);
  stage.addChild(picture);
  JSUtil.enterGame();
  await new Promise<void>((done) => {
    Tween.of(picture).to({ alpha: 1 }, 500).wait(2000).to({ alpha: 0 }, 500).call(done);
  });
  stage.removeChild(picture);
}

/** The login screen's pictures in one go. On a slow line the player can do without. */
export async function bringLoginArt(): Promise<void> {
  const { EasyLoading, ResourceUtils } = App;
  await new Promise<void>((done) => {
    EasyLoading.showLoading(bringLoginArt, () => {
      ResourceUtils.leave(bringLoginArt);
      done();
    });
    const names = ownArt.filter((name) => resources.has(name));
    ResourceUtils.loadResource([], names, done, null, bringLoginArt);
  });
  EasyLoading.hideLoading(bringLoginArt);
}
