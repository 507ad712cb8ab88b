using Tarvo.View.MainQuestList;

namespace Tarvo.Presenter.MainQuestList;

/// <summary>A side story beside its chapter, which handles the taps.</summary>
public sealed class AnotherQuestPanelPresenter() : ChapterPanelBasePresenter(new AnotherQuestPanelView())
{
    public void Initialize(QuestGroupMaster questGroupMaster, bool isLock, bool isPlayAnimation) =>
        SetContent(questGroupMaster, isLock, isPlayAnimation);
}
