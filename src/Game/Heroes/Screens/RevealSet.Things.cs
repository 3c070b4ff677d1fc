namespace Brindlemoor.Game;

/// <summary>What is put around him and into his hands.</summary>
partial class RevealSet
{
    /// <summary>Puts a thing where its foot is given.</summary>
    internal Image Put(SceneObject layer, string sprite, float x = 0, float y = 0, float scale = 1)
    {
        var thing = Ui.Still(sprite, "").Keep(out Image picture).At(Align.LowerCenter, x, y);
        thing.Transform.LocalScale = new Vector3(scale, scale, 1);
        layer.Children.Add(thing);
        return picture;
    }

    /// <summary>Puts a part there by the joint around which it was drawn.</summary>
    internal Image PutJoint(SceneObject layer, string sprite, float x = 0, float y = 0, float scale = 1)
    {
        var part = Put(layer, sprite, x, y, scale);
        part.Rect.Pivot = part.Sprite?.Pivot ?? Vector2.Zero;
        return part;
    }

    internal Image PutTall(SceneObject layer, string sprite, float x = 0, float y = 0, float scale = 1) => Put(layer, sprite, x, y - Foot * scale, scale);

    /// <summary>Goes with a part of his body, at the place from which it is drawn.</summary>
    internal Image PutOn(string bone, string sprite, float scale = Size)
    {
        var worn = PutJoint(Front, sprite, scale: scale);
        worn.Object.With(new BoneFollower { Figure = Figure, Bone = bone });
        return worn;
    }

    /// <summary>A place on his body that goes with him wherever he is seen.</summary>
    internal SceneObject Keep(string bone)
    {
        var place = Point(bone).With(new BoneFollower { Figure = Figure, Bone = bone });
        _kept.Children.Add(place);
        return place;
    }

    /// <summary>Light around a place.</summary>
    internal Image PutLight(SceneObject layer, float x, float y, float size, Color color)
    {
        Ui.Still("Place/Halo", "Light").Size(size, size).Keep(out Image light).At(Align.MiddleCenter, x, y).With(new FlameLight());
        light.Color = color;
        layer.Children.Add(light.Object);
        return light;
    }

    /// <summary>Somebody counts.</summary>
    internal SceneObject Number(Sequence show, SceneObject layer, string count, float at, Vector2 place, float size)
    {
        var number = Point("Number").With(Ui.Text(count, 150).Set<Label>(static text => (text.Outline, text.Drop) = (12, 8)).Size(200, 200).At(Align.MiddleCenter))
            .At(Align.MiddleCenter, place.X, place.Y);
        number.Transform.LocalScale = Vector3.Zero;
        layer.Children.Add(number);
        show.Insert(at, number.Transform.TweenScale(size, 0.2f).SetEase(Ease.OutBack)).InsertCall(at, () => Hear("Chirp"));
        return number;
    }

    /// <summary>What he fights with stands in the snow beside him, if it is long enough.</summary>
    internal Image? Plant(float x, float scale = 1)
    {
        var name = "Planted/" + _held;
        if (!Sprites.Has(name)) return null;
        return PutJoint(Front, name, x, 0, Size * scale);
    }

    /// <summary>It comes down from far above.</summary>
    internal void Drop(Sequence show, float at, Image? thing)
    {
        const float falls = 0.22f;
        if (thing is null) return;
        thing.Rect.AnchoredPosition += new Vector2(0, 1700);
        show.Insert(at - falls, thing.Rect.TweenAnchoredY(0, falls).SetEase(Ease.InQuad)).InsertCall(at, static () => Sound.Play("Stone"));
        Shake(show, at, 16, 0.2f);
    }

    /// <summary>The way that his weapon took, from the upper right down to the left.</summary>
    internal void Swing(Sequence show, float at, Vector2 middle, float size = 2.3f)
    {
        var swing = PutJoint(Beside, "Place/Swing", middle.X, middle.Y, size);
        swing.Color = Color.Clear;
        show.Insert(at, swing.TweenColor(Color.White, 0.06f)).Insert(at + 0.22f, swing.TweenAlpha(0, 0.3f));
    }

    /// <summary>Somebody likes him.</summary>
    internal void Love(float x, float y)
    {
        var heart = Put(Front, "Place/Heart", x, y, 0);
        heart.Rect.Pivot = new(0.5f);
        Tweens.Sequence(heart).Insert(0, heart.Transform.TweenScale(5, 0.3f).SetEase(Ease.OutBack)).Insert(0.3f, heart.Rect.TweenAnchoredY(y + 120, 1.2f))
            .Insert(1.2f, heart.TweenAlpha(0, 0.3f)).SetRealTime();
    }
}

/// <summary>Light of a flame is never still.</summary>
public sealed class FlameLight : MonoEntity
{
    float _phase;

    protected override void OnFrame()
    {
        base.OnFrame();
        _phase += Time.RealDelta;
        Transform.LocalScale = new Vector3(1 + 0.035f * MathF.Sin(_phase * 9) + 0.03f * MathF.Sin(_phase * 23));
    }
}
