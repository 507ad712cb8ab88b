namespace Tarvo.Presenter.MainQuestList;

/// <summary>A panel of the chapter list whose lock can go before the player's eyes.</summary>
public interface IChapterPanel
{
    Task LockBreakAnimation();
}
