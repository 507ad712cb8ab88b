/*
 * Starts the current quest's music on the injected player, then loads its ground into the view
 * created here, whose animator is exposed through a presenter.
 */
using Tarvo.Model.Battle;
using Tarvo.Shared;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>The battle's background and music.</summary>
public sealed class BGPresenter : BasePresenter
{
    /// <summary>For a quest that specifies none.</summary>
    public const string UsualGround = "battle_bg_meadow";

    [Inject]
    readonly CoreModel _coreModel;

    [Inject]
    readonly BGMPlayer _bgmPlayer;

    readonly BGView _view = new();

    public BGPresenter()
    {
        _view.Object.Add(this);
        AnimatorPresenter = new AnimatorPresenter(_view.Animator);
    }

    public AnimatorPresenter AnimatorPresenter { get; }

    public async Task Initialize()
    {
        var quest = _coreModel.QuestMaster;
        // Only a missing quest or null name selects "bgm_battle"; an empty name reaches the player
        // unchanged.
        _bgmPlayer.Play(quest?.BgmName ?? "bgm_battle", 1, fadeWithSpecifiedEmptyBgm: true);
        // Here an empty name counts as missing too, so "" loads UsualGround.
        await _view.LoadBG(quest?.BgAssetName is { Length: > 0 } ground ? ground : UsualGround);
    }
}
