/*
 * Copies a number from the template for each value, sets it up and leaves it to a task that
 * destroys it when its clip has ended. The start position is drawn by a separate method, so that a
 * caller can give several numbers the same one.
 */
using System.Numerics;
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Data.Container;

namespace Tarvo.View.Battle;

/// <summary>Creates a unit's numbers, and chooses where they begin to rise.</summary>
public sealed class DamageNumParentView : BaseView
{
    /// <summary>A special ability's numbers are larger, since they have the field to themselves.</summary>
    const float SpecialScale = 1.3f;

    static readonly ObjectTemplate _battleDamageTextPrefab = ObjectTemplate.Of<DamageNumView>();
    static readonly Vector2 _minDamageNumStartPosition = new(-36, -22);
    static readonly Vector2 _maxDamageNumStartPosition = new(36, 26);

    public Vector2 LotteryDamageNumPosition()
    {
        var random = Stage.Current.Random;
        // Each axis has its own random factor from 0 to just under 1, so x lies between -36 and 36
        // and y between -22 and 26. Two factors of 0.5 give (0, 2).
        return _minDamageNumStartPosition
            + (_maxDamageNumStartPosition - _minDamageNumStartPosition) * new Vector2(random.NextSingle(), random.NextSingle());
    }

    public void CreateNumImages(
        int num,
        Vector2 damageNumStartPosition,
        EffectInfo? damage,
        UnitShareAssets signs,
        bool isPoison,
        bool isSp,
        bool isSpecial = false
    )
    {
        var number = _battleDamageTextPrefab.Copy<DamageNumView>(Object);
        number.Initialize(num, damage, signs, isPoison, isSp);
        // Has to follow Initialize, which overwrites the scale: a plain hit ends up at 0.8 × 1.3 =
        // 1.04.
        if (isSpecial)
            number.Place.LocalScale *= SpecialScale;
        number.Place.AnchoredPosition = damageNumStartPosition;
        NumImageAnimation(number).Forget();
    }

    async Task NumImageAnimation(DamageNumView number)
    {
        await Wait.While(() => number.IsPlaying, Gone);
        number.Object.Destroy();
    }
}
