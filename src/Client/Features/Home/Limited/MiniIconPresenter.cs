/*
 * Joins a picture button to the transition that its master row describes. MiniIconsParentPresenter
 * creates it and then calls Initialize with the row and the picture.
 */
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>A small picture that works as a link.</summary>
public sealed class MiniIconPresenter : BasePresenter
{
    readonly MiniIconView _view = new();
    readonly TransitionPresenter _transitionPresenter = new();
    HomeMiniIconMaster _miniIcon = new();

    public MiniIconPresenter()
    {
        _view.With(this).With(_transitionPresenter);
        OnClickObservable.Subscribe(_ => OnClickButton().Forget());
    }

    /// <summary>
    /// Looks up the row when the click comes, so subscribing in the constructor, before Initialize,
    /// still gives the right icon.
    /// </summary>
    public Observable<HomeMiniIconMaster> OnClickObservable => _view.ButtonObservable.Select(_ => _miniIcon);

    /// <param name="picture">Created from the icon's own template.</param>
    public void Initialize(HomeMiniIconMaster miniIcon, SceneObject picture)
    {
        _miniIcon = miniIcon;
        _view.SetPicture(picture);
    }

    async Task OnClickButton()
    {
        // Tells the player only about a failed transition; other results pass silently.
        if (await _transitionPresenter.OnTransition(_miniIcon.Action, _miniIcon.ActionCode) == TransitionResult.Failed)
            ShowSimpleMessage("確認", "期間が終了しているため移動できません。").Forget();
    }
}
