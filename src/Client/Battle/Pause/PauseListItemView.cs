namespace Tarvo.View.Battle;

/// <summary>A row in the details of the pause dialog: an icon, a name and a description.</summary>
public abstract class PauseListItemView : BaseScrollItemView
{
    public const float Width = 1000;
    public const float Height = 124;

    protected const float IconSize = 76;

    protected readonly Label _title = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    protected readonly Label _detail = Ui.Text(Type.Caption with { Wrap = true, LineSpacing = 6 }, align: TextAlign.MiddleLeft);

    protected void Lay(SceneObject icon)
    {
        var words = Ui.Column(_title.High(40).FillAcross(), _detail.High(60).FillAcross()).Gap(0);
        Ui.Card().Holding(Ui.Row(icon, words.Grow()).Gap(24), new Padding(24, 28, 10, 10)).Sized(Width, Height).With(this);
    }
}
