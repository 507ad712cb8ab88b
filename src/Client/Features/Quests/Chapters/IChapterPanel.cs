namespace Tarvo.Presenter.MainQuestList;

/// <summary>A chapter that can open before the player's eyes.</summary>
public interface IChapterPanel
{
    Task LockBreakAnimation();
}
