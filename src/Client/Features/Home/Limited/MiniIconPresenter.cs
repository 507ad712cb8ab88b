using Mirel.Engine;
using R3;
using Tarvo.Data.Master;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.Presenter.Home;

/// <summary>A small picture that leads somewhere.</summary>
public sealed class MiniIconPresenter : BasePresenter
{
    public const float Size = 104;

    readonly TransitionPresenter _transitionPresenter = new();
    HomeMiniIconMaster _miniIcon = new();

    public MiniIconPresenter()
    {
        var touch = new Image { Color = SkiaSharp.SKColors.Transparent };
        touch.Place.Size = new(Size, Size);
        touch.Object.Add(this);
        touch.Object.Add(_transitionPresenter);
        Ui.Touchable(touch, CustomButton.SE_TYPE.DECIDE).Clicked.Subscribe(_ => OnClickButton().Forget());
    }

    /// <param name="picture">Made of the icon's own template.</param>
    public void Initialize(HomeMiniIconMaster miniIcon, SceneObject picture)
    {
        _miniIcon = miniIcon;
        var size = Math.Max(picture.Place.Size.X, picture.Place.Size.Y);
        if (size > 0)
            picture.Place.LocalScale = new(Size / size, Size / size, 1);
        picture.SetParent(Object);
    }

    async Task OnClickButton()
    {
        if (await _transitionPresenter.OnTransition(_miniIcon.Action, _miniIcon.ActionCode) == TransitionResult.Failed)
            ShowSimpleMessage("確認", "期間が終了しているため移動できません。").Forget();
    }
}
