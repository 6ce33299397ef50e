import { readStores } from "./Store";

/** All phone numbers are invented: each is one digit too short. */
export const spain = readStores(
	"es",
	`
2001 | Madrid Serrano | Calle de Serrano 40 | 28001 | Madrid | Madrid | Comunidad de Madrid | +34 91 555 201 | 40.4270 -3.6870 | ciudad | requests
2002 | Madrid Fuencarral | Calle de Fuencarral 45 | 28004 | Madrid | Madrid | Comunidad de Madrid | +34 91 555 202 | 40.4225 -3.7010 | ciudad |
2003 | Barcelona Passeig de Gràcia | Passeig de Gràcia 55 | 08007 | Barcelona | Barcelona | Cataluña | +34 93 555 203 | 41.3925 2.1640 | ciudad | requests
2004 | Barcelona Portal de l'Àngel | Avinguda del Portal de l'Àngel 30 | 08002 | Barcelona | Barcelona | Cataluña | +34 93 555 204 | 41.3860 2.1725 | ciudad |
2005 | Valencia | Calle de Colón 25 | 46004 | Valencia | Valencia | Comunitat Valenciana | +34 96 555 205 | 39.4690 -0.3720 | ciudad |
2006 | Sevilla | Calle Tetuán 20 | 41001 | Sevilla | Sevilla | Andalucía | +34 95 555 206 | 37.3905 -5.9945 | ciudad |
2007 | Málaga | Calle Marqués de Larios 8 | 29005 | Málaga | Málaga | Andalucía | +34 95 555 207 | 36.7195 -4.4215 | ciudad |
2008 | Bilbao | Gran Vía de Don Diego López de Haro 30 | 48009 | Bilbao | Bizkaia | País Vasco | +34 94 555 208 | 43.2625 -2.9310 | ciudad |
2009 | San Sebastián | Avenida de la Libertad 20 | 20004 | San Sebastián | Gipuzkoa | País Vasco | +34 943 55 209 | 43.3190 -1.9810 | pueblo |
2010 | Zaragoza | Paseo de la Independencia 18 | 50004 | Zaragoza | Zaragoza | Aragón | +34 976 55 210 | 41.6495 -0.8840 | ciudad |
2011 | Palma | Avinguda de Jaume III 10 | 07012 | Palma | Illes Balears | Illes Balears | +34 971 55 211 | 39.5715 2.6450 | pueblo |
2012 | Alicante | Avenida Maisonnave 30 | 03003 | Alicante | Alicante | Comunitat Valenciana | +34 96 555 212 | 38.3440 -0.4890 | pueblo |
2013 | Granada | Calle Reyes Católicos 24 | 18009 | Granada | Granada | Andalucía | +34 958 55 213 | 37.1755 -3.5985 | pueblo |
2014 | Valladolid | Calle Santiago 18 | 47001 | Valladolid | Valladolid | Castilla y León | +34 983 55 214 | 41.6500 -4.7285 | pueblo |
2015 | A Coruña | Calle Real 60 | 15003 | A Coruña | A Coruña | Galicia | +34 981 55 215 | 43.3700 -8.3965 | pueblo |
2016 | Las Palmas | Calle Mayor de Triana 70 | 35002 | Las Palmas de Gran Canaria | Las Palmas | Canarias | +34 928 55 216 | 28.1060 -15.4150 | pueblo |
`,
);
