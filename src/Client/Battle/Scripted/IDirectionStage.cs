using Tarvo.Data.Enum.Shared;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>What the script of a staged battle calls besides moving its figures.</summary>
interface IDirectionStage
{
    void ShowOnFriend(PartyEnum.POSITION_INDEX place, string effectName, string seName);

    void ShowOnEnemy(int place, string effectName, string seName);

    void PlayCutIn();

    void TalkStart();

    /// <summary>The script stands still until the line on the screen has been tapped away; then the talk is hidden.</summary>
    void WaitForLine();

    void TalkRestart();

    void NextTutorial();
}
