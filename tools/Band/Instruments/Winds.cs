/*
 * Shapes six blown or sung voices, each a set of numbers plus two formulas that give a partial's
 * strength for soft and for loud play. The methods only pair a note with its voice and leave the
 * sound to Breath.Play. Timbre calls the formulas with the partial's number, from 1 up, and its
 * pitch in hertz, stops at 7000 Hz and brings both turns to the same power. So what counts in a
 * formula is how the partials stand to each other, not its overall height.
 */
namespace Band;

/// <summary>All that is blown or sung.</summary>
static class Winds
{
    /// <summary>Two reeds in a narrow pipe. The lowest partials lead: with a stronger third it would sound nasal.</summary>
    static readonly Pipe aulos = new()
    {
        Attack = 0.045f, Release = 0.06f, Tongue = 0.05f, Glide = 0.03f, Below = 35, Shake = 9, Breath = 0.05f, Air = 1500, Level = 0.34f,
        Soft = (n, hertz) => (n % 2 == 1 ? 1 : 0.5f) / n * (0.5f + Peak(hertz, 550, 350)) * Lid(hertz, 1900),
        Loud = (n, hertz) => (n % 2 == 1 ? 1 : 0.75f) / MathF.Sqrt(n)
            * (0.35f + Peak(hertz, 600, 500) + 0.35f * Peak(hertz, 1400, 400)) * Lid(hertz, 2400),
    };

    /// <summary>
    /// No Peak here, so the colour moves with the note instead of staying at fixed pitches. Odd
    /// partials lead: before the lid, the second has 0.5 / 2.83 = 0.18 softly and 0.7 / 2 = 0.35
    /// loudly.
    /// </summary>
    static readonly Pipe syrinx = new()
    {
        Attack = 0.06f, Release = 0.09f, Tongue = 0.05f, Glide = 0.04f, Below = 20, Shake = 7, Breath = 0.24f, Air = 3000, Level = 0.32f,
        Soft = (n, hertz) => (n % 2 == 1 ? 1 : 0.5f) / (n * MathF.Sqrt(n)) * Lid(hertz, 6000),
        Loud = (n, hertz) => (n % 2 == 1 ? 1 : 0.7f) / n * Lid(hertz, 7000),
    };

    /// <summary>The bronze horns of the army: a lid on the partials opens as they swell.</summary>
    static readonly Pipe cornu = new()
    {
        Attack = 0.07f, Release = 0.11f, Tongue = 0.07f, Glide = 0.05f, Below = 45, Shake = 5, Breath = 0.02f, Air = 700, Level = 0.36f,
        Soft = (_, hertz) => Lid(hertz, 520) * (0.5f + Peak(hertz, 420, 250)),
        Loud = (_, hertz) => Lid(hertz, 1700) * (0.5f + Peak(hertz, 600, 400)),
    };

    /// <summary>
    /// Strength hangs on hertz alone, so a high note has fewer strong partials than a low one. The
    /// lids sit higher than those of cornu: softly, 1600 Hz keeps 1/9 here but about 1/30 there.
    /// </summary>
    static readonly Pipe bucina = new()
    {
        Attack = 0.045f, Release = 0.08f, Tongue = 0.06f, Glide = 0.05f, Below = 40, Shake = 6, Breath = 0.02f, Air = 1000, Level = 0.34f,
        Soft = (_, hertz) => Lid(hertz, 800) * (0.4f + Peak(hertz, 650, 350)),
        Loud = (_, hertz) => Lid(hertz, 2300) * (0.4f + Peak(hertz, 900, 600)),
    };

    /// <summary>An "o" that opens to an "a".</summary>
    static readonly Pipe choir = new()
    {
        Attack = 0.32f, Release = 0.4f, Glide = 0.12f, Below = 25, Shake = 14, Breath = 0.05f, Air = 600, Level = 0.3f,
        Soft = (n, hertz) => (0.05f + Peak(hertz, 350, 130) + 0.25f * Peak(hertz, 750, 150)) / MathF.Sqrt(n) * Lid(hertz, 1800),
        Loud = (n, hertz) => (0.05f + Peak(hertz, 480, 160) + 0.6f * Peak(hertz, 850, 180) + 0.12f * Peak(hertz, 2500, 300))
            / MathF.Sqrt(n) * Lid(hertz, 2600),
    };

    /// <summary>A cheering voice: wide open, with a wandering pitch.</summary>
    static readonly Pipe throat = new()
    {
        Attack = 0.09f, Release = 0.22f, Glide = 0.3f, Below = 250, Shake = 30, Breath = 0.22f, Air = 1500, Level = 0.3f,
        Soft = (n, hertz) => (0.08f + Peak(hertz, 600, 200) + 0.4f * Peak(hertz, 1000, 200)) / MathF.Sqrt(n) * Lid(hertz, 2200),
        Loud = (_, hertz) => (0.08f + Peak(hertz, 780, 220) + 0.8f * Peak(hertz, 1250, 250) + 0.3f * Peak(hertz, 2700, 400))
            * Lid(hertz, 3400),
    };

    public static float[] Aulos(Note note) => Breath.Play(note, aulos);
    public static float[] Syrinx(Note note) => Breath.Play(note, syrinx);
    public static float[] Cornu(Note note) => Breath.Play(note, cornu);
    public static float[] Bucina(Note note) => Breath.Play(note, bucina);
    public static float[] Choir(Note note) => Breath.Play(note, choir);
    public static float[] Shout(Note note) => Breath.Play(note, throat);

    /// <summary>
    /// 1 at the centre and half at one width to either side: Peak(900, 550, 350) is 0.5. The width
    /// must not be 0.
    /// </summary>
    static float Peak(float hertz, float centre, float width) => 1 / (1 + (hertz - centre) * (hertz - centre) / (width * width));
    /// <summary>
    /// Near 1 far below the limit, half at it, 1/9 at twice the limit: beyond it about 18 dB are
    /// lost per octave.
    /// </summary>
    static float Lid(float hertz, float limit) => 1 / (1 + hertz * hertz * hertz / (limit * limit * limit));
}
