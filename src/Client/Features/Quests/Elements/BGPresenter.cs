namespace Tarvo.Presenter.ElementQuestList;

/// <summary>The background of the material quests.</summary>
public sealed class BGPresenter : BasePresenter
{
    public BGPresenter() => Ui.Layer("ElementQuestListBG", Ui.Backdrop("terraces", 5, .5f, .6f)).Add(this);
}
