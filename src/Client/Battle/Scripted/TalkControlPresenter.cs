namespace Tarvo.Presenter.DirectionBattle;

/// <summary>Lets a timeline control the guide's talk, by activating this object or by calling one of its methods by name.</summary>
/// <remarks>When activated, it does the first of the actions that are set.</remarks>
public sealed class TalkControlPresenter(bool start = false, bool pause = false, bool restart = false) : BasePresenter
{
    protected override void OnEnabled()
    {
        if (start)
            TalkStart();
        else if (pause)
            TalkPause();
        else if (restart)
            TalkRestart();
    }

    public void TalkStart() => StartTalk().Forget();

    /// <summary>Hides the talk, which continues later.</summary>
    public void TalkPause() => _tutorialManager.Talk?.HideTalkScene();

    public void TalkRestart() => _tutorialManager.Talk?.ShowTalkScene();

    /// <summary>Pauses the parent timeline until the first line is shown, however long its speakers take to load.</summary>
    async Task StartTalk()
    {
        if (_tutorialManager.Talk is not { } talk)
            return;
        var director = Object.GetInParents<TimelinePlayer>();
        director?.Pause();
        try
        {
            await talk.StartTalkScenePublic();
        }
        finally
        {
            director?.Resume();
        }
    }
}
