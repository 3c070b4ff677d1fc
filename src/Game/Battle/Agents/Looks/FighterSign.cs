namespace Brindlemoor.Game.Battle;

/// <summary>Says at a leader's feet in a word what has been done to him. It stays only if he can do nothing meanwhile: the rest has pictures.</summary>
sealed class FighterSign : MonoEntity
{
    const float Above = 0.16f, Pop = 0.18f;
    /// <summary>What is over at once can still be read.</summary>
    const double Least = 1.3;
    const int Order = 24;

    static readonly Template<FighterSignText> Text = new("Battle/FighterSign", FighterSignText.Build);

    static readonly RunStatic<FighterSign> Told = new();

    internal Agent _agent = null!;
    FighterSignText? _text;
    StatusBase? _status;
    double _until;
    bool _isHeld;

    bool IsOn => Lasts(_status) && _status!.IsRunning;

    static bool Lasts(StatusBase? status) => status is Stun or Silent;

    /// <summary>Something has begun; none if it has no word.</summary>
    public void Tell(StatusBase status)
    {
        if (SkillWords.Of(status) is not { } word) return;
        // Who can't move is told so, whatever else happens to him.
        if (IsOn && _isHeld && status is not Stun) return;
        Show(word, Harm, Least);
        (_status, _isHeld) = (status, status is Stun);
    }

    /// <summary>What he began is done.</summary>
    public void Finish()
    {
        if (_status == null) _until = Math.Min(_until, Time.Now + Pop);
    }

    /// <summary>Something was done to him that is no condition.</summary>
    public void TellHarm(string word) => Tell(word, Harm);

    /// <summary>His own skill with its picture.</summary>
    public void Tell(string word, Color color, Sprite? skill = null)
    {
        if (IsOn) return;
        if (skill is not null)
        {
            // One sees one skill at a time.
            if (Told.Value != null && Told.Value != this && Told.Value._status == null) Told.Value.Hide();
            Told.Value = this;
        }
        Show(word, color, Least, skill);
    }

    protected override void OnDisabled()
    {
        Hide();
        base.OnDisabled();
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (_text == null) return;
        if (_agent.IsDead || !_agent.AI || Time.Now > _until && !IsOn && !FindOther()) Hide();
        else _text.Transform.Position = _text.Within(ElbowRoom.PlaceOf(_agent) + new Vector3(0, Above, 0));
    }

    /// <summary>Something that began before and still lasts.</summary>
    bool FindOther()
    {
        var all = _agent.StatusEngine.Statuses;
        for (var i = all.Count - 1; i >= 0; i--)
        {
            var status = all[i];
            if (Lasts(status) && status!.IsRunning && SkillWords.Of(status) is { } word)
            {
                Show(word, Harm, 0);
                (_status, _isHeld) = (status, status is Stun);
                return true;
            }
        }
        return false;
    }

    void Show(string word, Color color, double seconds, Sprite? skill = null)
    {
        (_status, _until) = (null, Time.Now + seconds);
        if (_text == null) _text = Pool.Shared.Spawn(Text).Get<FighterSignText>()!;
        if (!_text.Write(word, color, skill)) return;
        _text.Transform.LocalScale = new(1.5f, 1.5f, 1);
        _text.Transform.TweenScale(1, Pop).SetEase(Ease.OutBack);
    }

    /// <summary>That of the side which did it to him.</summary>
    Color Harm => SideLeaders.ColorOf(1 - _agent.Identifier.TeamId);

    void Hide()
    {
        if (_text != null) Pool.Shared.Despawn(_text.Object);
        (_text, _status) = (null, null);
    }

    /// <summary>The word on its ground.</summary>
    sealed class FighterSignText : MonoEntity
    {
        const float Size = 32, Height = 46, Beside = 30, Picture = 60;

        Label _label = null!;
        Image _ground = null!, _skill = null!;
        SceneObject _canvas = null!;

        public static SceneObject Build()
        {
            var made = new FighterSignText();
            made._canvas = new SceneObject("Canvas") { Rect = { Size = new Vector2(200, Height) } }.With(new Canvas { InWorld = true, TakesTaps = false, Order = Order })
                .With(Ui.Picture("Kit/Round").Keep(out made._ground).Fill().With(Ui.Text("", Size).Keep(out made._label).Fill(),
                    Ui.Picture("BattleIconSkill/0", "Skill").Size(Picture, Picture).Keep(out made._skill).At(Align.MiddleLeft, -Picture / 3)));
            return new SceneObject("Sign") { Components = { made } }.With(made._canvas);
        }

        /// <summary>A long word at the edge can be read too.</summary>
        public Vector3 Within(Vector3 at)
        {
            if (Camera.Main is not { } camera) return at;
            var (seen, half) = (camera.VisibleArea, (_canvas.Rect.Size.X / 2 + Picture / 3) * Transform.LocalScale.X / Sprite.PixelsPerUnit);
            return seen.Width < 2 * half ? at : at with { X = Math.Clamp(at.X, seen.X + half, seen.Right - half) };
        }

        /// <summary>False if it said so already.</summary>
        public bool Write(string word, Color color, Sprite? skill)
        {
            if (_label.Text == word && _ground.Color == color && _skill.Sprite == skill) return false;
            (_label.Text, _ground.Color, _skill.Sprite, _skill.Object.Active) = (word, color, skill, skill is not null);
            _label.Object.Fill(skill is null ? 0 : Picture * 0.6f);
            _canvas.Rect.Size = new Vector2(word.Length * Size * 0.56f + Beside + (skill is null ? 0 : Picture * 0.5f), Height);
            return true;
        }
    }
}
