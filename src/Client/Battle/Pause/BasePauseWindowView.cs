namespace Tarvo.View.Battle;

/// <summary>A scrolling page of the pause dialog. It keeps its rows while another page is shown.</summary>
public abstract class BasePauseWindowView : BaseView
{
    /// <summary>The space above the first row and below the last one.</summary>
    public const float Ends = 20;

    /// <summary>The space at the sides that centres a grid of two columns.</summary>
    protected const float GridSide = 15;

    /// <param name="side">The space on either side of the rows.</param>
    protected BasePauseWindowView(LayoutGroup rows, float side = 4)
    {
        Place.Stretch();
        this.Put(Ui.Scroll(rows.Padded(side, Ends)).Placed(static p => p.Stretch()));
        Rows = rows;
    }

    protected SceneObject Rows { get; }

    public void UpdateToggle(bool isOn) => Object.Parent!.Active = isOn;
}
