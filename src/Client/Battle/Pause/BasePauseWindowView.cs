namespace Tarvo.View.Battle;

/// <summary>A page of the pause: rows that scroll. It keeps them while another page is shown.</summary>
public abstract class BasePauseWindowView : BaseView
{
    /// <summary>Between the first and last row and the edge of their tray.</summary>
    public const float Ends = 20;

    /// <summary>Centres a grid of two columns.</summary>
    protected const float GridSide = 15;

    /// <param name="side">What the rows leave free on either side of their tray.</param>
    protected BasePauseWindowView(LayoutGroup rows, float side = 4)
    {
        Place.Stretch();
        this.Put(Ui.Scroll(rows.Padded(side, Ends)).Placed(static p => p.Stretch()));
        Rows = rows;
    }

    protected SceneObject Rows { get; }

    public void UpdateToggle(bool isOn) => Object.Parent!.Active = isOn;
}
