namespace Tarvo.View;

/// <summary>Fills the screen with a tower's sky, or with the night.</summary>
public sealed class TowerDetailBackgroundView : TowerPartView
{
    public TowerDetailBackgroundView() => Place.Stretch();

    public async Task SetBackground(string assetName)
    {
        if (await FindTemplate(assetName) is { } template)
            vInstantiate(template, Object).Place.Stretch();
        else
            this.Put(TowerAir.Sky());
    }
}
