/*
 * Arranges the header, the courses and the footer in one layer that starts hidden, with a skip
 * button beside it. SetActive reveals the layer once there is something to show, while SetButton
 * switches the button as level animations start and end.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.BattlePass;

/// <summary>The level above, the courses in the middle, the term below.</summary>
public sealed class UIView : BaseView
{
    readonly CustomButton _skipAnimationButton = Ui.Quiet("スキップ", Sign.Fast, 26).Hidden();
    readonly SceneObject _contents;

    public UIView(Component header, Component mainContents, Component footer)
    {
        _contents = Ui.Layer(
            "Contents",
            header.OnScreen(32, 132, 1856, 152, LayoutAlign.UpperCenter),
            mainContents.OnScreen(32, 312, 1856, 628, LayoutAlign.MiddleCenter),
            footer.OnScreen(32, 964, 1856, 88, LayoutAlign.LowerCenter)
        );
        _contents.Active = false;
        // The button isn't part of _contents, so SetActive doesn't affect it. It lies within the
        // footer's area, centred at 840 + 240 / 2 = 960.
        Ui.Layer("BattlePass", _contents, _skipAnimationButton.OnScreen(840, 976, 240, 64, LayoutAlign.LowerCenter)).Add(this);
    }

    public Observable<Unit> SkipAnimationButtonObservable => _skipAnimationButton.Clicked;

    public void SetActive(bool isActive) => _contents.Active = isActive;

    public void SetButton(bool active) => _skipAnimationButton.Object.Active = active;
}
