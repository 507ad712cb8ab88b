namespace Tarvo.Presenter.MainQuestList;

/// <summary>A panel of the chapter list that can show how its lock breaks.</summary>
public interface IChapterPanel
{
    Task LockBreakAnimation();
}
