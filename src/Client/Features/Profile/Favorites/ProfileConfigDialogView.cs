/*
 * Lays out the dialog and offers its clicks as observables, without deciding anything itself.
 * Pressing a tab only reports it through TabObservable; the presenter then calls ChangeTab, which
 * sets the title, the prompt, the filter bar and the place of the list. SetActiveRemoveButton
 * follows each redraw of the items and sets which buttons can be used.
 */
using Tarvo.Art;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Tab = Tarvo.Data.Enum.Scene.ProfileEnum.CONFIG_TYPE;

namespace Tarvo.View.Shared;

/// <summary>A tab's candidates on the left, the current and the selected item on the right.</summary>
public sealed class ProfileConfigDialogView : DialogView
{
    /// <summary>
    /// Shared by the tabs, the filter bar and the list so that they line up. Their column ends at
    /// 64 + 940 = 1004, which leaves 68 before the right one at 1072.
    /// </summary>
    const float Left = 64;
    const float ListWidth = 940;

    readonly Dictionary<Tab, CustomToggle> _toggles = new Tab[] { Tab.Unit, Tab.Title, Tab.IconFrame }.ToDictionary(
        static type => type,
        static type => Ui.Tab(LabelOf(type))
    );
    readonly Label _bodyText = Ui.Text(Type.Caption, align: TextAlign.MiddleLeft);
    readonly CustomButton _closeButton = Ui.CloseMark();
    readonly CustomButton _cancelButton = Ui.Quiet("閉じる").Sized(220, 84);
    readonly CustomButton _removeButton = Ui.Secondary("外す", size: 28).Sized(464, 68);
    readonly CustomButton _decideButton = Ui.Primary("決定").Sized(220, 84);
    readonly Panel _panel;

    public ProfileConfigDialogView()
    {
        _cancelButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        // Turned by a quarter, it leads from the current item above to the selected one below.
        var down = Ui.Glyph(Sign.Next, 36, Palette.Quiet).Placed(static p => p.LocalRotation = new(0, 0, -90));
        _panel = Ui.Panel(
            LabelOf(Tab.Unit),
            Ui.Tabs([.. _toggles.Values]).Spot(Left, 64, ListWidth, 68),
            _bodyText.Spot(Left + 8, 146, ListWidth, 40),
            List,
            List.FilterSort.Spot(Left, 196, ListWidth, FilterSortView.Height),
            Ui.Column(CurrentItem, down, SelectItem).Aligned(LayoutAlign.UpperCenter).Spot(1072, 64, 464, 640),
            Ui.Column(_removeButton, Ui.Row(_cancelButton, _decideButton).Gap(24))
                .Gap(20)
                .Aligned(LayoutAlign.LowerCenter)
                .Spot(1072, 730, 464, 180),
            _closeButton
        );
        Body(_panel.Sized(1600, 960));
    }

    public ProfileConfigListPresenter List { get; } = new();
    public ProfileConfigParentItemPresenter CurrentItem { get; } = new("いま");
    public ProfileConfigParentItemPresenter SelectItem { get; } = new("選んだもの");

    /// <summary>
    /// A toggle that goes off is filtered out, so a move between tabs reports the new tab alone.
    /// </summary>
    public Observable<Tab> TabObservable =>
        _toggles.Select(static tab => tab.Value.Changed.Where(static isOn => isOn).Select(_ => tab.Key)).Merge();
    public Observable<Unit> CloseButtonObserVable => _closeButton.Clicked;
    public Observable<Unit> CancelButtonObserVable => _cancelButton.Clicked;
    public Observable<Unit> RemoveButtonObserVable => _removeButton.Clicked;
    public Observable<Unit> DecideButtonObserVable => _decideButton.Clicked;

    public void ChangeTab(Tab type)
    {
        (_panel.Title, _bodyText.Text) = (LabelOf(type), $"設定したい{LabelOf(type)}を選択してください");
        List.FilterSort.Object.Active = type == Tab.Unit;
        // The filter bar at 196 is shown for units only, and the other tabs use its room. The
        // bottom stays at 912: the height is 636 below 276 and 716 below 196.
        var top = type == Tab.Unit ? 276 : 196;
        List.Spot(Left, top, ListWidth, 912 - top);
    }

    /// <summary>Only a frame can be removed.</summary>
    public void SetActiveRemoveButton(bool isActive, bool isFrame)
    {
        _removeButton.Object.Active = isFrame;
        // Without a selection, a frame can still be decided, which saves none, but not removed; on
        // the other tabs both buttons are disabled.
        SetButtonInteractable(isActive, isFrame);
    }

    /// <param name="active">Whether an item is selected.</param>
    /// <param name="isFrame">Whether the tab is for frames, where no frame is a choice too.</param>
    void SetButtonInteractable(bool active, bool isFrame) =>
        (_removeButton.Interactable, _decideButton.Interactable) = (active, active || isFrame);

    /// <summary>
    /// Tabs, title and prompt take their wording from here, so each tab's enum value needs a LABEL.
    /// </summary>
    static string LabelOf(Tab type) => type.GetValue<string>("LABEL")!;
}
