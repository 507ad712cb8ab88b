/*
 * Shows player icons, a title, an emblem and two total power figures on one backdrop. The sample
 * first fills the unit, item and player master models with a few rows, because several presenters
 * are given only codes and the rows must be there before they ask. Make then copies each
 * presenter's template under the sample and places it, and the caller fills it.
 */
using Tarvo.Art;
using Tarvo.Model.Master;
using Tarvo.Presenter;

namespace Tarvo.Shared;

sealed class IdentitySamples : ISampleSource
{
    public void AddSamples() => Samples.Add("player-icons", () => new Sample());

    sealed class Sample : Component
    {
        /// <summary>
        /// The three models are injected and must be set by the time OnCreated runs, since it fills
        /// them at once.
        /// </summary>
        [Inject]
        readonly UnitMasterModel _unitMasterModel;

        [Inject]
        readonly PlayerMasterModel _playerMasterModel;

        [Inject]
        readonly ItemMasterModel _itemMasterModel;

        protected override void OnCreated()
        {
            Place.Stretch();
            _unitMasterModel.MastersSetup<UnitMaster>([.. Enumerable.Range(1, 8).Select(Example.UnitMaster)]);
            _itemMasterModel.MastersSetup<ItemMaster>([.. Enumerable.Range(1, 4).Select(i => Example.ItemMaster(i))]);
            // Codes run from frame_1 to frame_8 without padding, while asset names are padded to
            // four digits. The profiles below must use the unpadded form.
            _playerMasterModel.MastersSetup<IconFrameMaster>([
                .. Enumerable.Range(1, 8).Select(i => new IconFrameMaster { Code = $"frame_{i}", AssetName = $"icon_frame_{i:D4}" }),
            ]);
            _playerMasterModel.MastersSetup<EmblemMaster>([new EmblemMaster { Code = "emblem_1", ItemCode = "item_0002" }]);
            this.Put(Ui.Backdrop(Land.Meadow, 5));
            for (var i = 0; i < 8; i++)
            {
                // Left edges run from 160 to 1560 in steps of 200, which leaves 62 between icons
                // 138 wide.
                var icon = Make<PlayerIconPresenter>(160 + i * 200, 160, 138, 138);
                icon.Initialize(
                    ProfileDTO.CreateDummy("", $"unit_{i + 1:D4}", i == 3 ? "" : $"frame_{i + 1}", "", UnitEnum.VARIATION.ORIGINAL)
                );
            }
            Make<TitleItemPresenter>(160, 380, 420, 72).SetDataByMaster(new TitleMaster { AssetName = "title_0003" });
            Make<EmblemIconPresenter>(640, 370, 96, 96).Initialize("emblem_1");
            // Put before the two figures so that they lie over it; the card spans 776 to 1456 and
            // the figures 800 to 1440.
            this.Put(Ui.Card().Spot(776, 376, 680, 80));
            Make<TotalPowerPresenter>(800, 392, 320, 48).Initialize(1_234_567, false);
            Make<TotalPowerPresenter>(1120, 392, 320, 48).Initialize(0, false);
        }

        T Make<T>(float x, float y, float width, float height)
            where T : Component, new() => ObjectTemplate.Of<T>().Copy<T>(this).Spot(x, y, width, height);
    }
}
