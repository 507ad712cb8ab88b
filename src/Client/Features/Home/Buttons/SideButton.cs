using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.Home;

/// <summary>A round button with its name below, for the edge of the home screen.</summary>
public sealed class SideButton : Component
{
    const float Size = 84;

    public SideButton(string sign, string name, BadgePresenter.BadgeType badge = BadgePresenter.BadgeType.None)
    {
        Button = Ui.IconButton(sign, Act.Quiet, Size);
        Button.Object.Name = name;
        Button.Place.Pin(.5f, 1);
        Button.Marked(new BadgePresenter(badge));
        var label = Ui.Text(Type.OnPicture with { Size = 22 }, name);
        label.Place.Pin(.5f, 0).At(0, -32).Sized(152, 32);
        // The name can be tapped, too.
        label.TakesHits = true;
        Button.Put(label);
        this.Put(Button).Named(name).Sized(120, Size + 32);
    }

    public CustomButton Button { get; }

    public static VerticalGroup Column(params ReadOnlySpan<SceneObject> buttons) =>
        Ui.Column(buttons).Gap(22).Aligned(LayoutAlign.UpperCenter);
}
