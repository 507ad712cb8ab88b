namespace Tarvo.Presenter.QuestList;

/// <summary>The background of the quest hub.</summary>
public sealed class BGPresenter : BasePresenter
{
    public BGPresenter() => Ui.Layer("QuestListBG", Ui.Backdrop("meadow signpost road", 7, .86f, .66f)).Add(this);
}
