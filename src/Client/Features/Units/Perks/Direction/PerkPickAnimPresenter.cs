/*
 * Plays one rarity's animation from start to end. ShowDirection prepares the picture, shows the
 * view and starts the state, and its task completes only after the animator reports the end, so a
 * caller can await the whole animation.
 */
using Tarvo.View.PerkGrant;

namespace Tarvo.Presenter.PerkGrant;

/// <summary>Plays the animation of a rarity, with a unit's picture.</summary>
public sealed class PerkPickAnimPresenter : BasePresenter
{
    readonly PerkPickAnimView _view;
    readonly AnimatorPresenter _animatorPresenter;

    public PerkPickAnimPresenter(int rarity)
    {
        (_view = new(rarity)).Object.Add(this);
        _animatorPresenter = new(_view.Animator);
    }

    public async Task ShowDirection(string assetName)
    {
        // Awaited before Show, so that the picture is set by the time the layers appear.
        await _view.Setup(assetName);
        _view.Show();
        _view.PlayDirectionStartSE();
        _animatorPresenter.PlayAnimation(PerkPickAnimView.State);
        await Wait.Until(() => _animatorPresenter.EndState, Gone);
        _view.Hide();
    }
}
