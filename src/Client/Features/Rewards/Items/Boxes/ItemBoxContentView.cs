namespace Tarvo.View.Shared;

/// <summary>Details of a box's content: its picture, some lines beside it, and its description below.</summary>
public abstract class ItemBoxContentView : BaseView
{
    public const float IconSize = 132;
    protected readonly Label _name = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft).FillAcross();
    protected readonly Label _description = Ui.Text(Type.Description);

    /// <param name="foot">The space below the picture.</param>
    protected void Lay(Component icon, float foot, params ReadOnlySpan<SceneObject> lines) =>
        this.With(new VerticalGroup { Spacing = foot })
            .Put(
                Ui.Row(RewardLayout.IconRoom(IconSize).Put(icon), Ui.Column(lines).Gap(6).Grow()).Gap(20).High(IconSize + 12),
                _description.FillAcross().Grow()
            );
}
