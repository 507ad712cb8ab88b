using Mirel.Engine;
using R3;
using Tarvo.Data.Master;
using Tarvo.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A tab of missions; a mark says that something there can be taken.</summary>
public sealed class MissionCategoryTabPresenter : BasePresenter
{
    readonly CustomToggle _toggle = Ui.Tab("");
    readonly Label _nameText;
    readonly Badge _attention = Ui.Badge("！");
    MissionCategoryMaster? _category;

    public MissionCategoryTabPresenter()
    {
        _nameText = _toggle.Object.GetInChildren<Label>(inactive: true)!;
        _toggle.Badged(_attention);
        _toggle.Object.Add(this);
        _toggle.Sized(280, 76);
    }

    /// <summary>Sent when the tab is chosen.</summary>
    public Observable<MissionCategoryMaster> ClickTabObservable =>
        _toggle.Changed.Where(static isOn => isOn).Select(_ => _category).OfType<MissionCategoryMaster?, MissionCategoryMaster>();

    public void Initialize(MissionCategoryMaster category, ToggleGroup group, bool isOn)
    {
        _category = category;
        _nameText.Text = _toggle.Object.Name = category.Name;
        _toggle.SetWithoutNotify(isOn);
        _toggle.Group = group;
    }

    public void UpdateAchieve(bool isAchieved) => _attention.Object.Active = isAchieved;

    public void SetToggleOn(bool isOn) => _toggle.IsOn = isOn;
}
