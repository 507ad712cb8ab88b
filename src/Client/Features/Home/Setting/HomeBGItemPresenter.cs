/*
 * Joins a background's data to its cell. UpdateItem stores the data and fills the view, a tap goes
 * through Choose to ButtonObservable, and both new data and a new reserved code end in ShowMarks,
 * so they may come in either order.
 */
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>A cell of the list of backgrounds.</summary>
public sealed class HomeBGItemPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly HomeModel _model;

    readonly HomeBGItemView _view = new();
    readonly Signal<HomeBackgroundDTO> _chosen = new();
    HomeBackgroundDTO? _data;
    /// <summary>
    /// Kept so that UpdateItem can mark new data without waiting for another change of the reserved
    /// code.
    /// </summary>
    string _selectedHomeBackgroundCode = "";

    public HomeBGItemPresenter()
    {
        _view.Object.Add(this);
        _view.ButtonObservable.Subscribe(_ => Choose());
    }

    public Observable<HomeBackgroundDTO> ButtonObservable => _chosen;

    protected override void OnEnabled() =>
        Watch.Value(() => _model.HomeSetting.ReservedHomeBackgroundCode).Subscribe(OnChangeReservedHomeBackgroundCode).WhileEnabled(this);

    void Choose()
    {
        if (_data is not null)
            _chosen.Send(_data);
    }

    public void OnChangeReservedHomeBackgroundCode(string code)
    {
        _selectedHomeBackgroundCode = code;
        ShowMarks();
    }

    public void UpdateItem(object itemData, int index)
    {
        _data = itemData as HomeBackgroundDTO;
        _view.Badge.Initialize(BadgePresenter.BadgeType.HomeSeal_Background_BackgroundIcon, _data?.HomeBackgroundCode ?? "");
        if (_data?.Master is { } master)
            _view.SetBGThumbnail(master.ThumbnailAssetName);
        ShowMarks();
    }

    /// <summary>
    /// With B reserved and A applied, cell B is marked as selected and cell A as applied. A cell
    /// without data gets neither mark.
    /// </summary>
    void ShowMarks()
    {
        var code = _data?.HomeBackgroundCode;
        _view.SetIsSelected(code is not null && code == _selectedHomeBackgroundCode);
        _view.SetIsApplied(code is not null && code == _model.HomeSetting.HomeBackgroundCode);
    }
}
