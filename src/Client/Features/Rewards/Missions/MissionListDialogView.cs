using Mirel.Engine;
using R3;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>Tabs on the left, the missions of the chosen one beside them.</summary>
public sealed class MissionListDialogView : DialogView
{
    static readonly ObjectTemplate _tabPrefab = ObjectTemplate.Of<MissionCategoryTabPresenter>();

    readonly VerticalGroup _tabParent = Ui.Column().Named("Tabs");
    readonly SceneObject _list = new("List");
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly Panel _panel;

    public MissionListDialogView(CustomButton allCompleteButton)
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        (_tabParent.Align, _tabParent.Spacing, _tabParent.Padding) = (LayoutAlign.UpperCenter, 18, new Padding(0, 0, 34, 20));
        _tabParent.With(Group);
        var tabs = Ui.Scroll(_tabParent);
        tabs.Spot(40, 60, 328, 712);
        _list.Place.Stretch(396, 184, 76, 80);
        _panel = Ui.Dialog("ミッション", 1672, 968, Ui.Buttons(_closeButton, allCompleteButton)).Put(tabs, _list);
        Body(_panel);
    }

    public ToggleGroup Group { get; } = new();
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    internal void PutList(SceneObject list) => _list.Put(list);

    public MissionCategoryTabPresenter CreateTab() => vInstantiate(_tabPrefab, _tabParent).Get<MissionCategoryTabPresenter>()!;

    public void SetTitle(string title) => _panel.Title = title;
}
