namespace Tarvo.Presenter.DirectionBattle;

/// <summary>Lets a timeline lead the guide's talk: by switching this object on, or by naming one of its operations.</summary>
/// <remarks>Switched on, it does the first thing that it is set to.</remarks>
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

    /// <summary>Puts the talk aside; it isn't over.</summary>
    public void TalkPause() => _tutorialManager.Talk?.HideTalkScene();

    public void TalkRestart() => _tutorialManager.Talk?.ShowTalkScene();

    /// <summary>The timeline above waits for the first line, however long its speakers take to load.</summary>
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
