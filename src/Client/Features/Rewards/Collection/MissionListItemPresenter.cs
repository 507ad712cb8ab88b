using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Interface;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.Shared;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.Presenter.Shared.CollectionBonus;

/// <summary>A mission of the album, with the bonus that it brings to everybody.</summary>
public sealed class MissionListItemPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    readonly Label _titleText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly Label _progressText = Ui.Text(Type.Note, "", TextAlign.MiddleRight);
    readonly Gauge _progressBar = Ui.Gauge();
    readonly MissionBonusView _bonus = new();
    readonly CustomButton _infoButton = Ui.IconButton(Sign.Menu, Act.Quiet, 64);
    MissionDTO? _currentData;

    public MissionListItemPresenter()
    {
        var goal = Ui.Column(_titleText.FillAcross(), Ui.Row(_progressBar.Grow().High(16), _progressText.Wide(84)).Gap(8)).Gap(4);
        var card = Ui.Card().Holding(Ui.Row(goal.Grow(), _bonus, _infoButton.Room(56, 56)).Gap(10), new Padding(24, 20, 0, 0));
        card.Place.Stretch();
        Place.Sized(728, 95);
        Object.Put(card);
    }

    public Observable<MissionDTO> onClickInfo => _infoButton.Clicked.Select(_ => _currentData).OfType<MissionDTO?, MissionDTO>();

    public void UpdateItem(object itemData, int index)
    {
        var mission = _currentData = (MissionDTO)itemData;
        var target = mission.MissionMaster?.KindAmount ?? 0;
        _titleText.Text = mission.MissionMaster?.Name ?? "";
        _progressText.Text = $"{Math.Min(mission.KindAmount, target)}/{target}";
        _progressBar.Value = target > 0 ? Math.Clamp((float)mission.KindAmount / target, 0, 1) : 0;
        _bonus.Show(BonusOf(_itemMasterModel, mission));
    }

    /// <summary>The last reward that isn't experience of the album itself.</summary>
    public static (ItemMaster Item, int Amount)? BonusOf(ItemMasterModel masters, MissionDTO mission) =>
        mission
            .MissionRewardItemMasters.Select(reward => (Item: masters.GetMasterByCode(reward.ItemCode), reward.Amount))
            .Where(static bonus => bonus.Item is { Kind: not ItemMaster.ITEM_KIND.CollectionBookExp })
            .Select(static bonus => ((ItemMaster, int)?)(bonus.Item!, bonus.Amount))
            .LastOrDefault();
}
