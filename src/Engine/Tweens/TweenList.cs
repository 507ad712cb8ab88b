/*
 * Steps the listed tweens and then drops those that are over or in a sequence; adding one that is
 * already listed does nothing.
 */
namespace Mirel.Engine;

sealed class TweenList
{
    readonly List<Tween> _tweens = [];

    public void Add(Tween tween)
    {
        if (!_tweens.Contains(tween))
            _tweens.Add(tween);
    }

    public void Step()
    {
        // Tweens added during the loop land beyond this count and wait for the next call.
        var (count, over) = (_tweens.Count, false);
        for (var i = 0; i < count; i++)
        {
            try
            {
                _tweens[i].Step();
            }
            catch (Exception error)
            {
                Log.Exception(error);
                _tweens[i].Kill();
            }
            over |= _tweens[i].IsOver || _tweens[i].InSequence;
        }
        if (over)
            _tweens.RemoveAll(static t => t.IsOver || t.InSequence);
    }
}
