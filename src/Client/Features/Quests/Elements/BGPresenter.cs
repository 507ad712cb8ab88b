namespace Tarvo.Presenter.ElementQuestList;

/// <summary>Where the material quests are at home.</summary>
public sealed class BGPresenter : BasePresenter
{
    public BGPresenter() => Ui.Layer("ElementQuestListBG", Ui.Backdrop("terraces", 5, .5f, .6f)).Add(this);
}
