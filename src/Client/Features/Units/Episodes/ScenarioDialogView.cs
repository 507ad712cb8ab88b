/*
 * Shows a unit's name above a scrolling list whose cells are reused for the episodes. Initialize
 * comes first and gives the list its cell template and set-up callback; UpdateItemData then
 * supplies the titles. The dialog can end through its button or through Close, and the presenter
 * merges both streams into one answer.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The episodes of a unit, under its name.</summary>
public sealed class ScenarioDialogView : DialogView
{
    static readonly ObjectTemplate _baseItem = ObjectTemplate.Of<EpisodePanelPresenter>();

    readonly Label _unitName = Ui.Text(Type.Question);
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(24);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    /// <summary>
    /// Lets code end the dialog along the same path as a tap, since the presenter listens to it
    /// together with the close button.
    /// </summary>
    readonly Signal _forceClose = new();

    public ScenarioDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        Body(
            Ui.Dialog(
                "エピソード",
                880,
                _unitName,
                _infiniteScroll.Sized(EpisodePanelView.Width, 404).Wide(EpisodePanelView.Width).High(404),
                Ui.Buttons(_closeButton)
            )
        );
    }

    public Observable<Unit> OnClickCloseButton => _closeButton.Clicked;
    public Observable<Unit> OnForceClose => _forceClose;

    /// <summary>Ends the dialog without its button.</summary>
    public void Close() => _forceClose.Send();

    /// <param name="setUp">Called once for each cell.</param>
    public void Initialize(UnitDTO dto, Action<EpisodePanelPresenter> setUp)
    {
        _unitName.Text = dto.UnitMaster.Name;
        // The callback receives the cell's presenter, not the raw cell, so that the caller can
        // subscribe to its taps.
        _infiniteScroll.Fill(_baseItem, cell => setUp(cell.Get<EpisodePanelPresenter>()!));
    }

    public void UpdateItemData(IReadOnlyList<string> episodes) => _infiniteScroll.UpdateItemData(episodes);
}
