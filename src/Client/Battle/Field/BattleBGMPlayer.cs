using Tarvo.Shared;

namespace Tarvo.Presenter.Battle;

/// <summary>Plays the default battle music on a stage without a quest.</summary>
public sealed class BattleBGMPlayer : BasePresenter
{
    [Inject]
    readonly BGMPlayer _bgmPlayer;

    protected override void OnStarted() => _bgmPlayer.Play("battle", 1, fadeWithSpecifiedEmptyBgm: true);
}
