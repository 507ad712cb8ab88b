using Tarvo.Shared;

namespace Tarvo.Presenter.Battle;

/// <summary>Starts the common battle tune, on a stage that has no quest to name one.</summary>
public sealed class BattleBGMPlayer : BasePresenter
{
    [Inject]
    readonly BGMPlayer _bgmPlayer;

    protected override void OnStarted() => _bgmPlayer.Play("battle", 1, fadeWithSpecifiedEmptyBgm: true);
}
